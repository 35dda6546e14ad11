import { FlashList } from '@shopify/flash-list'
import { memo } from 'react'
import { useWindowDimensions, View } from 'react-native'
import type { Selfie } from '../selfies/Selfie'
import { SelfiePhotoData } from '../selfies/selfiePhotoData'
import { SelfiePhotoCameraCard } from './SelfiePhotoCameraCard'
import { SelfiePhotoImageCard } from './SelfiePhotoImageCard'

/** A cell's share of the window's width */
const share = 0.45
/** The footer that lies over the list covers no selfie at its end. */
const footRoom = 160

type Props = {
  /** The first stands for the card of the camera. */
  selfies: Selfie[]
  /** As the handler of the selfies, it may come from an earlier drawing: it reads the stores itself. */
  onPressCamera: () => void
  onPressImage: (selfie: Selfie) => void
  /** A press on a selfie picks it. */
  selfieSelectionState: boolean
  cameraIconUri?: string
  cameraIconSubText?: string
  selfieSelectedCheckMarkIcon?: string
}

/** The way to the camera and the selfies, two in a row. Only those in view are drawn. */
export function SelfiePhotoList({
  selfies,
  onPressCamera,
  onPressImage,
  selfieSelectionState,
  cameraIconUri,
  cameraIconSubText,
  selfieSelectedCheckMarkIcon,
}: Props) {
  const { width } = useWindowDimensions()
  const cell = { width: share * width, height: share * width * SelfiePhotoData.selfieAspectRatio }
  const isEmpty = selfies.length < 2
  const side = isEmpty ? 2 * SelfiePhotoData.selfieListItemMargin : (1 / 2 - share) * width
  return (
    <FlashList
      data={selfies}
      numColumns={2}
      extraData={selfieSelectionState}
      keyExtractor={({ id }) => id || 'camera'}
      directionalLockEnabled
      snapToInterval={250}
      decelerationRate="fast"
      contentContainerStyle={{ paddingHorizontal: side, paddingBottom: footRoom }}
      renderItem={({ item, index }) => (
        <View style={cell}>
          {index === 0 ? (
            <SelfiePhotoCameraCard
              onPress={onPressCamera}
              cameraIconUri={cameraIconUri}
              cameraIconSubText={cameraIconSubText}
            />
          ) : (
            <SelfiePhotoImageCard
              selfie={item}
              selfieSelectionState={selfieSelectionState}
              onPress={() => onPressImage(item)}
              selfieSelectedCheckMarkIcon={selfieSelectedCheckMarkIcon}
            />
          )}
        </View>
      )}
    />
  )
}

const looks = [
  'selfieSelectionState',
  'cameraIconUri',
  'cameraIconSubText',
  'selfieSelectedCheckMarkIcon',
] as const

const ListDataIsUnchanged = (before: Props, now: Props) =>
  looks.every(name => before[name] === now[name]) &&
  before.selfies.length === now.selfies.length &&
  before.selfies.every(
    ({ base64, caption }, row) =>
      base64 === now.selfies[row]?.base64 && caption === now.selfies[row]?.caption,
  )

/** What the screen around it does otherwise leaves it as it is. */
export const MemoizedPhotoList = memo(SelfiePhotoList, ListDataIsUnchanged)
