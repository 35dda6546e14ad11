import { CoveredScreens } from '@qv/mobile-ui/alerts/usePanels'
import { deviceStackOptions } from '@qv/mobile-ui/page/layout'
import type { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { OutOfReach } from '@qv/platform/outOfReach'
import { useInHand } from '@qv/services/inHand'
import { useOpenStack } from '@qv/services/navigation/useStackPerson'
import { useOpener } from '@qv/services/signIn/useOpener'
import { usePersonKey } from '@qv/services/signIn/usePersonKey'
import { useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type ReactNode, useEffect, useState } from 'react'
import { preloadAlerts } from '../alerts/preloadAlerts'
import { isStackKept, StackKeeper, useKeepsStack, useStackKeeper } from './keptStack'
import { ownDeviceLayout } from './ownDeviceLayout'
import { SignInForOwner } from './SignInForOwner'

const Stack = createNativeStackNavigator()

type Props<Name extends string> = {
  /** In their order; the first one opens unless `first` names another. */
  screens: (Omit<ReturnType<typeof stackScreens>[number], 'name'> & { name: Name })[]
  first?: Name
  /** What a screen is given beside the parameters that it is opened with */
  paramsOf?: (name: Name) => object | undefined
  /** False if what the stack needs is missing, as when a link has opened it: it then closes. */
  canOpen: boolean
  /** Its screens are only read, so nobody loses anything by them. */
  isOnlyRead?: boolean
  /** Behind its screens */
  color?: string
}

/** They tell what a use of the device was worth. */
const results = [
  'EARNED_AWARD',
  'TREATMENT_COMPLETE',
  'ROUTINE_COMPLETE',
  'CORVESSA_LUMBRA_SESSION_COMPLETE',
]

type LayoutProps = { route: { name: string; params?: object }; children: ReactNode }

function Kept({ route, children }: LayoutProps) {
  useKeepsStack(results.includes(route.name) ? 'result' : undefined)
  return ownDeviceLayout({ route, children })
}

/**
 * Screens that lead through something with a device, over the page from which they were opened. They
 * close when somebody else signs in, and when the person's session ends, unless the device or the person
 * is in the middle of something: what that was worth, or what they have made, then waits until they have
 * signed in again.
 */
export function ModalStack<Name extends string>({
  screens,
  first,
  paramsOf,
  canOpen,
  isOnlyRead = false,
  color,
}: Props<Name>) {
  // The end of a session takes the parameters away, which the open screens have already.
  const [couldOpen] = useState(canOpen)
  const [isGivenUp, setGivenUp] = useState(false)
  const { reasons, keep } = useStackKeeper()
  const presence = useOpener()
  const isVisitor = usePersonKey() === 'visitor'
  const isOpen = useOpenStack(
    couldOpen &&
      !isGivenUp &&
      (presence === 'here' || isStackKept(reasons, { presence, isVisitor })),
  )
  const hasDraft = reasons.includes('draft')
  const waitsForOwner = presence === 'away' && (hasDraft || reasons.every(it => it === 'result'))
  const navigation = useNavigation()
  useInHand(isOpen && !isOnlyRead)
  useEffect(preloadAlerts, [])
  if (!isOpen) return null
  return (
    <StackKeeper value={keep}>
      <CoveredScreens value={waitsForOwner}>
        <OutOfReach when={waitsForOwner}>
          <Stack.Navigator
            initialRouteName={first}
            screenOptions={{
              ...deviceStackOptions,
              ...(color && { contentStyle: { backgroundColor: color } }),
            }}
            screenLayout={props => <Kept {...props} />}
          >
            {screens.map(screen => (
              <Stack.Screen key={screen.name} initialParams={paramsOf?.(screen.name)} {...screen} />
            ))}
          </Stack.Navigator>
        </OutOfReach>
      </CoveredScreens>
      {waitsForOwner && (
        <SignInForOwner
          waiting={hasDraft ? 'draft' : 'result'}
          // The page of a draft asks first.
          onClose={() => (hasDraft ? navigation.goBack() : setGivenUp(true))}
        />
      )}
    </StackKeeper>
  )
}
