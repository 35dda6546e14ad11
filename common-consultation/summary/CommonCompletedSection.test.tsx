/*
 * Renders the end of the section "diet" once with some of it just answered and once with nothing,
 * and expects the title to follow that section and the percentage to follow the whole
 * consultation. Both buttons are then pressed to see that each calls its own handler.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import type { PropsWithChildren } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { CommonCompletedSection } from './CommonCompletedSection'

/**
 * Has no texts for the buttons, so the component has to fall back on its own.
 */
const listItem = {
  completed_title: 'Saved',
  not_completed_title: 'Nothing answered yet',
  completed_status: '{percentage}%',
  section_list: ['life', 'diet'].map(list_key => ({ list_key, list_title: list_key })),
}

/**
 * Supplies the insets through the context, with fixed numbers instead of a device's.
 */
const Phone = ({ children }: PropsWithChildren) => (
  <SafeAreaInsetsContext value={{ top: 59, bottom: 34, left: 0, right: 0 }}>
    {children}
  </SafeAreaInsetsContext>
)

// "life" is saved as answered and "diet" is not. With 43 just answered in "diet" both count, 2 of
// 2 or 100%; with 0 only "life" does, 1 of 2 or 50%.
test.each([
  [43, 'Saved', '100%'],
  [0, 'Nothing answered yet', '50%'],
])('after %s per cent of a section its end says "%s", and leads on', (own, title, status) => {
  const onBackButtonPress = jest.fn()
  const onContinueButtonPress = jest.fn()
  render(
    <CommonCompletedSection
      listItem={listItem}
      apiProgress={{ life: { percentageProgress: 100 }, diet: { percentageProgress: 0 } }}
      sectionName="diet"
      progressPercentage={own}
      iconColor="green"
      onBackButtonPress={onBackButtonPress}
      onContinueButtonPress={onContinueButtonPress}
    />,
    { wrapper: Phone },
  )
  screen.getByRole('heading', { name: title })
  screen.getByText(status)
  // Both sections are listed, whether answered or not.
  expect(screen.getAllByRole('listitem')).toHaveLength(2)
  fireEvent.click(screen.getByRole('button', { name: 'Revisit section' }))
  expect(onBackButtonPress).toHaveBeenCalledTimes(1)
  // Its text is missing.
  fireEvent.click(screen.getByRole('button', { name: 'Next' }))
  expect(onContinueButtonPress).toHaveBeenCalledTimes(1)
})
