import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { useEffect, useReducer, useState } from 'react'
import { Appearance, StyleSheet, View } from 'react-native'
import { ERRORTYPES, isErrorType } from '../record/errorKinds'
import { setStoredStrings, updateErrorStrings } from '../record/errorTexts'
import { ErrorView } from './ErrorView'
import { errorLooks } from './errorLooks'
import { contentFor, type ErrorTemplate } from './errorTemplates'

const isLightPhone = Appearance.getColorScheme() !== 'dark'

type Props = {
  /** What is wrong, as `getErrorType` tells it */
  errorType?: string
  /** Shown for what is none of `ERRORTYPES` */
  defaultErrorType?: ERRORTYPES
  /** Texts and pictures from the CMS */
  contentStack?: ErrorTemplate[]
  isLightTheme?: boolean | null
  onButtonPress?: () => void
  onGoBackTextPress?: () => void
}

/** Shows what is wrong with a page, in its place; nothing while all is well. */
export function DRALM_ERROR({
  errorType = ERRORTYPES.NOERROR,
  defaultErrorType = ERRORTYPES.ERROR500,
  contentStack,
  isLightTheme = isLightPhone,
  onButtonPress = () => console.log('Error button pressed'),
  onGoBackTextPress,
}: Props) {
  // The texts stay when a later question to the CMS has none.
  const [templates, setTemplates] = useState<ErrorTemplate[]>([])
  if (contentStack?.length && contentStack !== templates) setTemplates(contentStack)

  const [, drawAgain] = useReducer((draws: number) => draws + 1, 0)
  useEffect(() => {
    // What the app says in the person's language now comes before what was kept.
    void setStoredStrings()
      .then(() => updateErrorStrings(getCommonStrings()))
      .then(drawAgain)
  }, [])
  useEffect(() => console.log('errChck_type===>>>>>', errorType), [errorType])

  const kind = isErrorType(errorType) ? errorType : defaultErrorType
  const isLight = !!isLightTheme
  return (
    <View style={styles.container}>
      {kind !== ERRORTYPES.NOERROR && (
        <ErrorView
          look={errorLooks[kind]}
          isLight={isLight}
          onPress={onButtonPress}
          onGoBackTextPress={onGoBackTextPress}
          {...contentFor(kind, templates, isLight)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ container: { flex: 1 } })
