/*
 * Edits one area of a treatment and its duration, either at a given place in the list or as a new
 * one. The choice comes from the caller or, failing that, from the zone and the areas on offer;
 * the list and the slider report changes through `onChange` and leave the treatment alone. Saving
 * builds the treatment as it would become and checks its duration, then writes the zones at once,
 * after a warning, or not at all. Saving and removing both write to the edit store first and then
 * leave.
 */
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { Slider } from '@qv/mobile-ui/base/Slider'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { ChevronDownIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { SelectList } from '../../widgets/SelectList'
import { changeTreatment } from './editedTreatment'
import type { ZoneEditTexts } from './treatmentZoneEditPage'
import {
  areasForHead,
  checkDuration,
  chooseArea,
  firstChoice,
  withZone,
  type ZoneChoice,
} from './zoneEditing'

type Props = {
  treatment: GlisaneTreatment
  /** Without it, a new one */
  zoneIndex?: number
  texts: ZoneEditTexts
  /** None until the person has chosen */
  changed?: ZoneChoice
  /**
   * Gets area and duration together on each change, so the caller can keep them as one value.
   */
  onChange: (changed: ZoneChoice) => void
  leave: () => void
}

export function ZoneEditor({ treatment, zoneIndex, texts, changed, onChange, leave }: Props) {
  const headSets = useOrvantaTreatmentStore(s => s.orvantaTreatmentHeadSets)
  const allAreas = useOrvantaTreatmentStore(s => s.orvantaTreatmentZoneAreas)
  // Compared with undefined because 0 is the first area and not a new one.
  const zone = zoneIndex === undefined ? undefined : treatment.zones[zoneIndex]
  // An index that points at no zone gives no place, so the page turns to adding: with two zones,
  // an index of 5 hides the remove button. Index 0 stays 0, which is why the checks below compare
  // with undefined too.
  const place = zone && zoneIndex
  const areas = areasForHead(
    headSets.find(it => it.id === treatment.headSetId),
    allAreas,
  )
  // What the person has chosen comes before what is derived, which is worked out again on each
  // render. Where neither gives a choice, there is no slider and saving does nothing.
  const choice = changed ?? firstChoice(zone, areas)
  const { showOne } = usePanels()

  // The duration chosen so far goes along to the new area through `chooseArea`; the area's default
  // counts only when there is no choice yet. `findIndex` gives -1 when the current area is not
  // among those on offer.
  const chooseFromList = () =>
    showOne(answer => (
      <SelectList
        title={texts.treatment_zones_list_title}
        selectedIndex={areas.findIndex(it => it.type === choice?.area.type)}
        items={areas.map(area => ({
          label: area.name,
          onPress: answer(() =>
            onChange(chooseArea(area, choice?.duration ?? area.defaultDuration)),
          ),
        }))}
        onClosePress={answer()}
      />
    ))

  function saveZoneIfValid() {
    if (!choice) return
    // The check takes a whole treatment, so this choice has to be in it beforehand. The store is
    // not written until `saveZone` runs.
    const next = withZone(treatment, place, choice)
    const saveZone = () => {
      // Only the zones are handed over, and `changeTreatment` merges them into the stored
      // treatment, so its name, head and picture stay as they are there.
      changeTreatment({ zones: next.zones })
      leave()
    }
    // A fit saves at once, too long only informs and leaves the choice open for another try, and
    // whatever else asks first.
    const verdict = checkDuration(next)
    if (verdict === 'fits') return saveZone()
    if (verdict === 'is too long')
      return showOne(answer => (
        <CustomAlert
          style="error"
          title={texts.duration_error_alert_title}
          message={texts.duration_error_alert_message}
          onClosePress={answer()}
          buttons={[{ text: texts.ok_string, onButtonPress: answer() }]}
        />
      ))
    // Any verdict but the two above ends here, so one added to `checkDuration` could be saved
    // after an OK. Cancelling or closing keeps both the page and the choice.
    showOne(answer => (
      <CustomAlert
        style="warning"
        title={texts.duration_warning_alert_title}
        message={texts.duration_warning_alert_message}
        onClosePress={answer()}
        buttons={[
          { text: texts.ok_string, onButtonPress: answer(saveZone) },
          {
            text: texts.cancel_string,
            variant: 'outlined',
            isCancel: true,
            onButtonPress: answer(),
          },
        ]}
      />
    ))
  }

  // The alert has a single button, which removes; closing it is the way to keep the area.
  const askToRemove = (index: number) =>
    showOne(answer => (
      <CustomAlert
        style="warning"
        title={texts.remove_zone_alert_title}
        message={texts.remove_zone_alert_message}
        onClosePress={answer()}
        buttons={[
          {
            text: texts.remove_zone_alert_button_text,
            variant: 'outlined',
            onButtonPress: answer(() => {
              // `toSpliced` gives a new array and leaves the one in the props as it was. Taking
              // index 1 out of [a, b, c] gives [a, c], so later areas move up one place.
              changeTreatment({ zones: treatment.zones.toSpliced(index, 1) })
              // The page has to go now, since its index stands for the next area or for none.
              leave()
            }),
          },
        ]}
      />
    ))

  const seconds = choice && `${choice.duration} ${texts.seconds_string}`
  // `onChange` replaces the whole choice, so the slider sends the area along with each new
  // duration. Its range is that of the chosen area and changes with it. The save button stays
  // enabled without a choice, and `saveZoneIfValid` then returns at once.
  return (
    <>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Heading style={styles.instructions}>
          {place === undefined ? texts.create_instructions : texts.edit_instructions}
        </Heading>
        <View style={styles.section}>
          <Text style={styles.label}>{texts.treatment_area_label}</Text>
          <Pressable
            accessibilityRole="button"
            onPress={chooseFromList}
            {...accessibility('treatment-zone-edit-area')}
          >
            <View style={styles.box}>
              <Text style={styles.area}>
                {choice?.area.name || texts.undefined_treatment_area_name}
              </Text>
              <ChevronDownIcon size={24} color={colors.primaryBlack} />
            </View>
            <WholePicture uri={choice?.area.imageUrl} />
          </Pressable>
        </View>
        {choice && (
          <View style={styles.section}>
            <View style={styles.labelRow}>
              <Text style={styles.label}>{texts.duration_label}</Text>
              <Text style={styles.duration}>{seconds}</Text>
            </View>
            <Slider
              label="treatment-zone-edit-duration"
              name={texts.duration_label}
              valueText={seconds ?? ''}
              minimum={choice.area.minDuration}
              maximum={choice.area.maxDuration}
              value={choice.duration}
              onChange={duration => onChange({ area: choice.area, duration })}
              colors={durationColors}
            />
          </View>
        )}
      </ScrollView>
      <PageFoot>
        <View style={styles.buttons}>
          {place !== undefined && (
            <QVButton
              variant="outlined"
              btnText={texts.remove_zone_button_text}
              btnAccessibilityLabel="treatment-zone-edit-remove-btn"
              onPress={() => askToRemove(place)}
              btnStyles={[styles.button, styles.remove]}
              btnTextStyles={{ color: colors.errorMain }}
            />
          )}
          <QVButton
            btnText={texts.save_zone_button_text}
            btnAccessibilityLabel="treatment-zone-edit-save-btn"
            onPress={saveZoneIfValid}
            btnStyles={styles.button}
          />
        </View>
      </PageFoot>
    </>
  )
}

/**
 * Outside the component, so the slider gets the same object on each render.
 */
const durationColors = {
  filled: colors.glisanePrimaryA,
  rest: colors.neutral40,
  thumb: colors.glisanePrimaryB,
}

/**
 * Both buttons have flex 1 and share the width equally; without the remove button, the save button
 * takes all of it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  content: { gap: 28, paddingVertical: 24, paddingHorizontal: 20 },
  instructions: { ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  section: { gap: 10 },
  labelRow: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  label: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 48,
    marginBottom: 16,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral50,
    backgroundColor: colors.white,
  },
  area: { ...textStyles.bodyMedium, flexShrink: 1, color: colors.primaryBlack },
  duration: { ...textStyles.bodyMediumBold, color: colors.glisanePrimaryB },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  remove: { borderColor: colors.errorMain },
})
