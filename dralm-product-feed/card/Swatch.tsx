import { type StyleProp, View, type ViewStyle } from 'react-native'

type Props = {
  color: string | null | undefined
  /** The colour of a ring around it */
  ring?: string
  style?: StyleProp<ViewStyle>
}

/** The colour of a variant that has one. */
export const Swatch = ({ color, ring = 'transparent', style }: Props) =>
  color ? (
    <View style={{ padding: 2, borderWidth: 1, borderRadius: 14, borderColor: ring }}>
      <View
        style={[
          {
            width: 20,
            height: 20,
            borderRadius: 10,
            borderWidth: 1,
            borderColor: 'rgba(0, 0, 0, 0.1)',
          },
          { backgroundColor: color },
          style,
        ]}
      />
    </View>
  ) : null
