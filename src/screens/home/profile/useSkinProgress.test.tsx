/** @jest-environment ./testing/testEnvironment.cjs */
import { openTestAccount } from '@qv/testing/openTestAccount'
import { renderScreens } from '@qv/testing/renderScreens'
import { fireEvent, screen } from '@testing-library/react'
import { useReducer } from 'react'
import { Button } from 'react-native'
import { useSkinProgress } from './useSkinProgress'

const mockSaid = { profileConsultation: 0, skinConsultation: undefined as number | undefined }
jest.mock('@qv/services/consultations/skinConsultation', () => ({
  useSkinConsultation: () => ({ consultationProgress: mockSaid.profileConsultation }),
  useSkinFeature: () => ({
    state: { skinProfileData: { overallPercentageProgress: mockSaid.skinConsultation } },
  }),
}))

function Page() {
  const { percentage, reload } = useSkinProgress()
  const [, drawAgain] = useReducer((count: number) => count + 1, 0)
  return (
    <>
      <Button title={`${percentage} %`} onPress={drawAgain} />
      <Button title="Ask again" onPress={reload} />
    </>
  )
}

test('of all who know how far the person has come, the last to speak is right', async () => {
  const account = await openTestAccount('customer')
  renderScreens({ Page })
  const says = (percentage: number) => screen.findByRole('button', { name: `${percentage} %` })
  await says(75)

  mockSaid.skinConsultation = 55
  fireEvent.click(await says(75))
  mockSaid.profileConsultation = 30
  fireEvent.click(await says(55))
  await says(30)

  fireEvent.click(screen.getByText('Ask again'))
  await says(75)
  await account.close()
})
