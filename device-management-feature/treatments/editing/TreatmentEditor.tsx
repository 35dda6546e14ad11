/*
 * Draws the form for the treatment in the edit store, with its picture, name, head, areas and save
 * button. Edits go straight into that store, and the changed treatment comes back by subscription,
 * so the form holds no draft of its own. Areas are added or changed on another route, which is
 * told no more than a place in the list. Saving belongs to the caller, whose phase comes in as a
 * prop: anything but editing puts the form out of reach and lays a cover over it.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import {
  useEditTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { durationWords } from '@qv/device-records/treatments/useCardWords'
import { Distractor } from '@qv/mobile-ui/alerts/Distractor'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { AddIcon } from '@qv/mobile-ui/icons/markIcons'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { OutOfReach } from '@qv/platform/outOfReach'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { NameField } from '../../widgets/NameField'
import { PictureCarousel } from '../../widgets/PictureCarousel'
import { TreatmentZoneCard } from '../cards/TreatmentZoneCard'
import {
  getTreatmentDuration,
  getTreatmentFaceDuration,
  getTreatmentShortSummary,
} from '../treatmentFacts'
import { changeTreatment } from './editedTreatment'
import type { EditingRoutes } from './editingRoutes'
import { HeadChoice } from './HeadChoice'
import type { EditTexts } from './treatmentEditPage'
import type { SavePhase } from './useSaveTreatment'
import { gentleDuration, maxDuration, maxZones } from './zoneEditing'

type Props = {
  /** As it is without what is changed here; a new one has none. */
  original?: GlisaneTreatment
  texts: EditTexts
  /**
   * Only `editing` leaves the form open; `saving` also puts a message on the cover.
   */
  phase: SavePhase
  /**
   * It is handed nothing, since what is to be saved is in the edit store and not in this
   * component.
   */
  onSave: () => void
}

export function TreatmentEditor({ original, texts, phase, onSave }: Props) {
  const navigation = useNavigation<NavigationProp<EditingRoutes>>()
  const treatment = useEditTreatmentStore(s => s.treatment)
  // The store can be without a treatment. Hooks have to stay above this return, since React needs
  // the same ones on each render.
  if (!treatment) return null

  const { name, headSetId, zones } = treatment
  // Tested for the one open phase, so the form is closed while a save runs and stays closed once
  // it is done.
  const isEditing = phase === 'editing'
  // The button for a new area goes away at `maxZones`, and is disabled without a head or once the
  // duration has reached `maxDuration`. It navigates without an index, which means a new area,
  // while a card passes its own, with 0 for the first. Saving needs a head, at least one area and
  // a name that is more than blanks: three spaces trim to an empty string and keep the button off.
  // The warning about the face duration is only shown and blocks nothing.
  return (
    <>
      <OutOfReach when={!isEditing}>
        <FormScroll style={styles.page} contentContainerStyle={styles.content}>
          {/* It begins anew where another phone has chosen another picture. */}
          <CoverChoice key={original?.imageUrl} chosen={treatment.imageUrl} />
          <NameField
            testLabel="treatment-edit-name"
            label={texts.treatment_name_label}
            placeholder={texts.treatment_name_placeholder}
            value={name}
            onChange={changed => changeTreatment({ name: changed })}
          />
          <HeadChoice treatment={treatment} texts={texts} />
          <View style={styles.section}>
            <View style={styles.headingRow}>
              <Heading style={styles.heading}>{texts.treatment_areas_label}</Heading>
              <Text style={styles.text}>
                {getTreatmentShortSummary(treatment, ...durationWords(texts))}
              </Text>
            </View>
            {zones.map((zone, zoneIndex) => (
              <TreatmentZoneCard
                // biome-ignore lint/suspicious/noArrayIndexKey: a zone is its place
                key={zoneIndex}
                treatmentZone={zone}
                onPress={() => navigation.navigate('TREATMENT_ZONE_EDIT', { zoneIndex })}
              />
            ))}
            {zones.length < maxZones && (
              <QVButton
                block
                variant="outlined"
                disabled={!headSetId || getTreatmentDuration(treatment) >= maxDuration}
                icon={<AddIcon size={24} color={colors.primaryBlack} />}
                btnText={texts.treatment_areas_button_text}
                btnAccessibilityLabel="treatment-edit-add-zone-btn"
                onPress={() => navigation.navigate('TREATMENT_ZONE_EDIT')}
              />
            )}
            {getTreatmentFaceDuration(treatment) > gentleDuration && (
              <Text style={styles.warning}>{texts.duration_warning_text}</Text>
            )}
          </View>
        </FormScroll>
        <PageFoot>
          <QVButton
            block
            disabled={!headSetId || name.trim() === '' || zones.length === 0 || !isEditing}
            btnText={texts.save_treatment_button_text}
            btnAccessibilityLabel="treatment-edit-save-btn"
            onPress={onSave}
          />
        </PageFoot>
      </OutOfReach>
      {!isEditing && (
        <View style={styles.cover} {...accessibility(`treatment-edit-${phase}`)}>
          {phase === 'saving' && (
            <Distractor
              color={getDeviceColors(DeviceType.Glisane, DeviceSubType.Undefined).distractor}
              message={
                !original
                  ? texts.creating_treatment_distractor_text
                  : texts.updating_treatment_distractor_text
              }
            />
          )}
        </View>
      )}
    </>
  )
}

/** The picture that the treatment has in the library */
function CoverChoice({ chosen }: { chosen?: string }) {
  const name = useSharedText('picture', 'Picture')
  const urls = useOrvantaTreatmentStore(s => s.orvantaTreatmentImageUrls)
  // Missing entries are dropped before places are counted, so the carousel's places belong to this
  // list and not to the store's. From [a, undefined, b], place 1 is b.
  const pictures = urls.filter(it => it !== undefined)
  // With nothing to choose from there is no carousel, and the treatment keeps the picture it has.
  if (pictures.length === 0) return null
  // `indexOf` gives -1 for a picture that is not set or no longer in the list, and `Math.max`
  // makes that 0, so the carousel starts at the first one. The treatment's `imageUrl` is written
  // only through `onChoose`.
  return (
    <PictureCarousel
      label="treatment-edit-picture"
      name={name}
      pictures={pictures}
      first={Math.max(pictures.indexOf(chosen ?? ''), 0)}
      onChoose={place => changeTreatment({ imageUrl: pictures[place] })}
    />
  )
}

/**
 * The cover fills its parent and comes after the form, so it lies on top. Its last two digits, B8,
 * are an alpha of 184 out of 255, about 72 percent, which lets the form show through.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  content: { gap: 28, paddingVertical: 20 },
  section: { gap: 10, paddingHorizontal: 20 },
  headingRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 16,
  },
  heading: { ...textStyles.bodyLargeBold, flexShrink: 1, color: colors.primaryBlack },
  text: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  warning: { ...textStyles.bodyMedium, color: colors.errorMain },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFFB8',
  },
})
