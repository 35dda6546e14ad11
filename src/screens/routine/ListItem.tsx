import { accessibility } from '@pelto/services/accessibility'
import { pictureSource } from '@pelto/services/content/picture'
import { colors } from '@qv/mobile-ui'
import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import type { RoutineRoutes } from './RoutineStack'
import type { ContentRoutine } from './routinePage'
import { routineStyles } from './routineStyles'

type Props = { item: ContentRoutine; index: number }

/** One routine of the list; it opens the routine's own page. */
export function ListItem({ item, index }: Props) {
  const navigation = useNavigation<NativeStackNavigationProp<RoutineRoutes>>()
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('RoutineDetails', item)}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Image
        source={pictureSource(item.routine_imageConnection)}
        contentFit="cover"
        transition={200}
        style={styles.picture}
        {...accessibility(`list-item-${index}`)}
      />
      <View style={styles.block}>
        <View style={styles.titleRow}>
          <Text
            style={[routineStyles.title, styles.title]}
            {...accessibility(`list-item-title-${index}`)}
          >
            {item.routine_title}
          </Text>
          <Text style={routineStyles.label}>
            {`${item.steps?.length ?? 0} ${item.routine_step_label}`}
          </Text>
        </View>
        <Text style={routineStyles.label}>{item.products_used_label}</Text>
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          <View style={styles.products}>
            {item.products?.map((product, place) => (
              <Image
                key={product.product_name}
                source={pictureSource(product.product_imageConnection)}
                contentFit="contain"
                style={routineStyles.productPicture}
                {...accessibility(`list-item-product-${place}`)}
              />
            ))}
          </View>
        </ScrollView>
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  picture: { width: '100%', minHeight: 160, aspectRatio: 1.8 },
  block: { gap: 8, paddingVertical: 16, paddingHorizontal: 20, backgroundColor: colors.white },
  titleRow: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  title: { flex: 1 },
  products: { flexDirection: 'row', gap: 8 },
})
