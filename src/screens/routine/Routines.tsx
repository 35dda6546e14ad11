import { accessibility } from '@pelto/services/accessibility'
import { useContent } from '@pelto/services/content/useContent'
import { colors, fontFamily, Logo, PeltoHeader } from '@qv/mobile-ui'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { ActivityIndicator, FlatList, StyleSheet, Text, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { ListItem } from './ListItem'
import { FETCH_ROUTINES_PAGE } from './routinePage'

/** The maker's routines, in the order of the content. */
export function Routines() {
  const content = useContent(FETCH_ROUTINES_PAGE, 'Routines')
  if (content.status === 'failed') return <PageError label="routine-error" {...content} />
  if (content.status === 'loading') {
    return (
      <SafeAreaView style={styles.loading} {...accessibility('routine-container-loading')}>
        <ActivityIndicator
          size="large"
          color={colors.accentB700}
          {...accessibility('routine-activity-indicator')}
        />
      </SafeAreaView>
    )
  }
  const { title, sort_list_label, routines } = content.page
  return (
    <SafeAreaView edges={['top']} style={styles.screen} {...accessibility('routineStack')}>
      <PeltoHeader
        title={title}
        left={<Logo accessibilityLabel="logo" />}
        right={<AccountAndCart />}
      />
      <View style={styles.page}>
        <FlatList
          data={routines ?? []}
          ListHeaderComponent={<Text style={styles.order}>{sort_list_label}</Text>}
          renderItem={({ item, index }) => <ListItem item={item} index={index} />}
          ItemSeparatorComponent={Gap}
          contentContainerStyle={styles.list}
        />
      </View>
    </SafeAreaView>
  )
}

const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  loading: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
  screen: { flex: 1, backgroundColor: colors.white },
  page: { flex: 1, backgroundColor: colors.primaryGray },
  list: { paddingBottom: 24 },
  gap: { height: 20 },
  order: {
    paddingVertical: 16,
    paddingHorizontal: 20,
    fontFamily: fontFamily.bold,
    fontSize: 10,
    lineHeight: 14,
    letterSpacing: 0.4,
    textAlign: 'right',
    textTransform: 'uppercase',
    color: colors.neutral70,
  },
})
