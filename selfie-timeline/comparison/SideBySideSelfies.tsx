import { phone } from '@qv/platform/phone'
import { StyleSheet, View } from 'react-native'
import { type SharedValue, useDerivedValue } from 'react-native-reanimated'
import {
  nextTileOffset,
  nextTileZoom,
  type Point,
  pinchFactors,
  type Size,
  tilePercent,
} from '../slide/moves'
import { ZoomRegion } from '../slide/ZoomRegion'
import { SelfiePhotoCompareImageCard } from './SelfiePhotoCompareImageCard'
import type { SelfiePair } from './selfiePair'

/** Outlives the tiles: who looks at the selfies over each other meanwhile finds the same part again. */
export type TileView = {
  /** How many times as large as its tile a picture is */
  zoom: SharedValue<number>
  /** To the right and down, in points */
  offset: SharedValue<Point>
}

type Props = TileView & {
  pair: SelfiePair | undefined
  tile: Size & { gap: number }
  onInteract: (action: string) => void
}

const still = { x: 0, y: 0 }

/** Two selfies beside each other. Both show the same part. */
export function SideBySideSelfies({ pair, tile, zoom, offset, onInteract }: Props) {
  const { width, height, gap } = tile
  const factors = pinchFactors[phone.platform]
  const percent = useDerivedValue(() => tilePercent(zoom.get()))
  return (
    <View style={[styles.row, { gap }]}>
      {(['before', 'after'] as const).map(side => (
        <View key={side} style={{ width, height }}>
          {pair && (
            <SelfiePhotoCompareImageCard
              selfie={pair[side]}
              zoomValue={percent}
              panValue={offset}
            />
          )}
        </View>
      ))}
      <ZoomRegion
        onPan={({ velocityX, velocityY }) => {
          'worklet'
          const velocity = { x: velocityX, y: velocityY }
          offset.set(nextTileOffset(offset.get(), velocity, zoom.get(), tile))
        }}
        onPinch={pinch => {
          'worklet'
          zoom.set(nextTileZoom(zoom.get(), pinch, factors))
          offset.set(nextTileOffset(offset.get(), still, zoom.get(), tile))
        }}
        onReset={() => {
          'worklet'
          zoom.set(1)
          offset.set(still)
        }}
        onInteract={onInteract}
      />
    </View>
  )
}

const styles = StyleSheet.create({ row: { alignSelf: 'center', flexDirection: 'row' } })
