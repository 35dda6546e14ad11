/*
 * Draws one routine as a pressable card with its picture, its title, the number of its steps and a
 * row of product pictures. Pressing it hands the whole routine to the RoutineDetails route, so
 * that page needs no request of its own.
 */
import { colors } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import type { RoutineRoutes } from './RoutineStack'
import type { ContentRoutine } from './routinePage'
import { routineStyles } from './routineStyles'

/**
 * The index counts from 0 and serves only the test identifiers.
 */
type Props = { item: ContentRoutine; index: number }

/** One routine of the list; it opens the routine's own page. */
export function ListItem({ item, index }: Props) {
  // Typed with the stack's routes, so the compiler checks that RoutineDetails gets a routine.
  const navigation = useNavigation<NavigationProp<RoutineRoutes>>()
  // Fields that were left out become empty. Without the default for the label, a routine of three
  // steps would read "3 undefined"; with a label of "steps" it reads "3 steps". Without products,
  // the label and the row above them are left out too.
  const { steps = [], products = [], routine_step_label = '' } = item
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
        style={[routineStyles.picture, styles.picture]}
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
          <Text style={routineStyles.label}>{`${steps.length} ${routine_step_label}`}</Text>
        </View>
        {products.length > 0 && (
          <>
            <ContentText style={routineStyles.label}>{item.products_used_label}</ContentText>
            <ScrollView horizontal showsHorizontalScrollIndicator={false}>
              <View style={styles.products}>
                {products.map((product, place) => (
                  <Image
                    // biome-ignore lint/suspicious/noArrayIndexKey: two may have the same name
                    key={place}
                    source={pictureSource(product.product_imageConnection)}
                    contentFit="contain"
                    transition={200}
                    style={routineStyles.productPicture}
                    {...accessibility(`list-item-product-${place}`)}
                  />
                ))}
              </View>
            </ScrollView>
          </>
        )}
      </View>
    </Pressable>
  )
}

/**
 * The picture's ratio comes after the shared picture style in the array and so wins over it: a
 * card 360 wide gets a picture 200 high. The title takes the free width of its row, which keeps
 * the step count at the right edge, and both share a baseline although their text styles differ.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.8 },
  picture: { aspectRatio: 1.8 },
  block: { gap: 8, paddingVertical: 16, paddingHorizontal: 20, backgroundColor: colors.white },
  titleRow: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  title: { flex: 1 },
  products: { flexDirection: 'row', gap: 8 },
})
