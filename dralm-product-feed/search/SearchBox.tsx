/*
 * Draws the search field with its search, clear and cancel buttons. What is typed is kept here and
 * also reported to the caller, whose copy wins when it is not empty. Submitting hands over the
 * text shown, while cancelling empties the field's own state first and then tells the caller.
 * Focus is reported as a change as well, which lets `ProductSearch` open its list before a letter
 * is typed.
 */
import { MultiplyIcon } from '@qv/mobile-ui/icons/markIcons'
import { SearchIcon } from '@qv/mobile-ui/icons/objectIcons'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { useInHand } from '@qv/services/inHand'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useState } from 'react'
import { Keyboard, Pressable, StyleSheet, Text, TextInput, View } from 'react-native'
import { FontFamily } from '../look/FontFamily'
import { searchColors } from '../look/searchTheme'
import { type SearchLabels, searchTexts } from './searchTexts'

type Props = {
  /** The caller's copy of the text; without one the field keeps what is typed itself. */
  searchBoxValue: string
  /**
   * Keeps the cancel button in view even while the field is empty and unused.
   */
  showCancelBtn?: boolean
  ContentStackLabel?: SearchLabels
  /** Called on focus, too */
  onSearchTextChange: (text: string) => void
  /**
   * Gets the text as it stands, untrimmed and possibly empty.
   */
  onSearchTextSelected: (text: string) => void
  onSearchCancelBtnClick: () => void
  isLightTheme?: boolean
  /** A change of it empties the field. */
  clearSearchOnCancel?: unknown
}

/** The field for what somebody looks for */
export function SearchBox({
  searchBoxValue,
  showCancelBtn,
  ContentStackLabel,
  onSearchTextChange,
  onSearchTextSelected,
  onSearchCancelBtnClick,
  isLightTheme = true,
  clearSearchOnCancel,
}: Props) {
  // Kept beside the caller's copy, so the field also works for a caller that always passes ''.
  const [typed, setTyped] = useState('')
  // Set on focus and taken back by `reset` alone; losing focus leaves the cancel button where it
  // is.
  const [isInUse, setIsInUse] = useState(false)
  const colors = searchColors(isLightTheme)
  const texts = searchTexts(ContentStackLabel)
  // With '' from the caller and 'mil' typed, 'mil' is shown. The field is therefore empty only
  // when both are, and a caller that empties its copy must also change `clearSearchOnCancel`.
  const text = searchBoxValue || typed
  // Looks at the caller's copy alone, so a caller without one gets no clear button.
  const canClear = searchBoxValue !== ''
  const canCancel = typed !== '' || showCancelBtn || isInUse

  // Empties this component's state without telling the caller, who clears its own copy on the same
  // `clearSearchOnCancel`. As an effect it runs after the first render too.
  function reset() {
    Keyboard.dismiss()
    setTyped('')
    setIsInUse(false)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: its changes are what counts
  useEffect(reset, [clearSearchOnCancel])

  // Both copies must move together; otherwise an emptied caller's copy would let the older typed
  // text show again.
  function change(next: string) {
    setTyped(next)
    onSearchTextChange(next)
  }
  function submit() {
    Logger.event('productSearch', 'SearchBox', { searchKeyword: text })
    onSearchTextSelected(text)
  }
  function cancel() {
    reset()
    onSearchCancelBtnClick()
  }
  // The back key does the same as the cancel button, and only while there is something to cancel.
  useBackKey(cancel, Boolean(canCancel))
  // What was looked for would go with the page; one that is left behind must keep nobody waiting.
  const isInView = useIsScreenInView()
  // Needs both the screen in view and a text, so it turns false as soon as either goes.
  useInHand(isInView && text !== '')

  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <TextInput
          role="searchbox"
          aria-label={texts.search_for_products}
          testID="search-text-area"
          value={text}
          placeholder={texts.search_for_products}
          placeholderTextColor={isLightTheme ? colors.brandLabel : colors.placeholder}
          keyboardType="default"
          returnKeyType="search"
          autoCorrect={false}
          onFocus={() => {
            setIsInUse(true)
            // Reports the caller's own value back, so its text stays the same and only its
            // reaction to a change runs. In `ProductSearch` that opens the recent searches, if
            // there are any.
            onSearchTextChange(searchBoxValue)
          }}
          onChangeText={next => {
            // An event that merely repeats the text shown is dropped, which spares the caller a
            // second round of suggestions for it.
            if (next !== text) change(next)
          }}
          onSubmitEditing={submit}
          style={[
            styles.input,
            canClear && styles.clearable,
            {
              color: colors.primaryText,
              backgroundColor: colors.grey05,
              borderColor: colors.prodNameColor,
            },
          ]}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={texts.search_for_products}
          testID="search-icon"
          style={[styles.icon, styles.first]}
          onPress={() => {
            Keyboard.dismiss()
            submit()
          }}
        >
          <SearchIcon size={20} color={colors.black} />
        </Pressable>
        {canClear && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={texts.clear_all}
            testID="clear-search-icon"
            style={[styles.icon, styles.last]}
            onPress={() => {
              Keyboard.dismiss()
              // Goes through `change`, so the caller hears of the empty text. Unlike cancelling,
              // this leaves `isInUse` set and the cancel button in view.
              change('')
            }}
          >
            <View style={[styles.cross, { backgroundColor: colors.neutraln30 }]}>
              <MultiplyIcon size={14} color={colors.primaryBlack} />
            </View>
          </Pressable>
        )}
      </View>
      {canCancel && (
        <Pressable
          accessibilityRole="button"
          testID="cancel-button"
          style={styles.cancel}
          onPress={cancel}
        >
          <Text style={[styles.cancelText, { color: colors.primaryText }]}>{texts.cancel}</Text>
        </Pressable>
      )}
    </View>
  )
}

/**
 * The icons are 44 wide, and the input keeps 44 free on the left, and on the right once it can be
 * cleared, so that text does not run under them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15, paddingVertical: 8 },
  field: { flex: 1 },
  input: {
    height: 46,
    paddingVertical: 0,
    paddingLeft: 44,
    paddingRight: 12,
    borderWidth: 1,
    borderRadius: 4,
    fontFamily: FontFamily.primary_regular,
    fontSize: 14,
  },
  clearable: { paddingRight: 44 },
  // They lie over the field, which so is one with its frame.
  icon: {
    position: 'absolute',
    top: 0,
    width: 44,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
  },
  first: { left: 0 },
  last: { right: 0 },
  cross: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cancel: { minHeight: 44, justifyContent: 'center', paddingLeft: 12 },
  cancelText: { fontFamily: FontFamily.primary_regular, fontSize: 14, lineHeight: 20 },
})
