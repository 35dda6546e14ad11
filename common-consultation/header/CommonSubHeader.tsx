import { Text, View } from 'react-native'

type Props = {
  /** The page of the section: 0 is its welcome */
  count: number
  questionListLength: number
  /** The section's name */
  subHeaderTitle?: string | null
  /** Whether there is a button that opens the menu */
  isMenu?: boolean
  onPress?: () => void
}

/** The strip below the header of a section: its name, and how far the questions have come. */
export const CommonSubHeader = ({ count, questionListLength, subHeaderTitle }: Props) => (
  <View>
    <Text>{subHeaderTitle}</Text>
    {count !== 0 && (
      <Text>
        {count}/{questionListLength}
      </Text>
    )}
  </View>
)
