import { Text, View } from 'react-native'

type Props = {
  /** The question */
  title?: string | null
  subTitle?: string | null
  subHeading?: string | null
}

/** What a page of questions asks. */
export const CommonTitle = ({ title, subTitle, subHeading }: Props) => (
  <View>
    <Text>{title}</Text>
    {subTitle ? <Text>{subTitle}</Text> : null}
    {subHeading ? <Text>{subHeading}</Text> : null}
  </View>
)
