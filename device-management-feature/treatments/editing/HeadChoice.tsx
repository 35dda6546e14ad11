/*
 * Lets the person switch a treatment between two kinds of head, shown as two radio rows. A press
 * goes to one function that tests the treatment's zones against the new head set: when all fit,
 * the head changes at once, otherwise an alert asks first. The change goes through `changeHead`
 * into the edit store, and the rows take their state from the treatment prop, so the choice is not
 * kept here.
 */
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import type { TreatmentHeadSet } from '@qv/device-records/treatments/referenceRecords'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, View } from 'react-native'
import { RadioRow } from '../../widgets/RadioRow'
import { isAccentHeadSet, isForAccentHeadAlone } from '../treatmentFacts'
import { changeHead, determineCleansingHeadSet, zoneCompatibleWithHead } from './editedTreatment'
import type { EditTexts } from './treatmentEditPage'

type Props = { treatment: GlisaneTreatment; texts: EditTexts }

/** The cleansing heads or the accent head. Areas that the new one is not made for have to go. */
export function HeadChoice({ treatment, texts }: Props) {
  const headSets = useOrvantaTreatmentStore(s => s.orvantaTreatmentHeadSets)
  const cleansing = determineCleansingHeadSet(headSets)
  const accent = headSets.find(isForAccentHeadAlone)
  // Both rows are drawn from this one flag, so exactly one is chosen, even where the treatment's
  // head set is not the very one offered as cleansing.
  const isAccent = isAccentHeadSet(treatment.headSetId)
  const { showOne } = usePanels()

  function saveTreatmentHead(headSet: TreatmentHeadSet | undefined) {
    // The store may hold no such head set; its row then has no label, and a press does nothing.
    if (!headSet) return
    // Kept as a function because the alert may run it later; `changeHead` reads the zones from the
    // store at that moment, not those of this render.
    const change = () => changeHead(headSet)
    // `every` is true for an empty list, so a treatment without areas changes its head with no
    // question. If one of three areas does not fit, the alert comes, and a yes leaves two.
    if (treatment.zones.every(it => zoneCompatibleWithHead(it, headSet))) return change()
    showOne(answer => (
      <CustomAlert
        style="warning"
        title={texts.incompatible_head_alert_title}
        message={texts.incompatible_head_alert_message}
        onClosePress={answer()}
        buttons={[
          { text: texts.yes_string, variant: 'outlined', onButtonPress: answer(change) },
          { text: texts.no_string, isCancel: true, onButtonPress: answer() },
        ]}
      />
    ))
  }

  return (
    <View style={styles.section}>
      <Heading style={styles.heading}>{texts.glisane_attachment_label}</Heading>
      <View
        accessibilityRole="radiogroup"
        aria-label={texts.glisane_attachment_label}
        style={styles.choices}
      >
        <RadioRow
          testLabel="treatment-edit-cleansing-head"
          label={cleansing?.name}
          isChosen={!isAccent}
          onPress={() => saveTreatmentHead(cleansing)}
        />
        <RadioRow
          testLabel="treatment-edit-accent-head"
          label={accent?.name}
          isChosen={isAccent}
          onPress={() => saveTreatmentHead(accent)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 10, paddingHorizontal: 20 },
  heading: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  choices: {
    paddingVertical: 4,
    paddingHorizontal: 16,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
})
