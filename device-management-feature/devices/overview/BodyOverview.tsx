/*
 * Draws the part of the device overview that is meant for body devices: a button to follow a
 * running session, a row of routines, the entrance to the library and the score widget. Live state
 * decides whether the button shows, while the stored routines and the weekly goal make up the row.
 * Opening details or the library navigates directly, whereas running a routine and following a
 * session go through helpers that may ask the person something first.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useMyRoutineStore } from '@qv/device-records/routines/routineStores'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useMemo } from 'react'
import { View } from 'react-native'
import { withDemoMode } from '../../alerts/withDemoMode'
import { logDeviceEvent } from '../../deviceLog'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import { routineForGoal } from '../../goals/routineForGoal'
import { useDeviceColors } from '../../look/useDeviceColors'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { CorvessaRoutinesHorizontalList } from '../../routines/cards/CorvessaRoutinesHorizontalList'
import { openQuickStart } from '../../routines/openRoutineStacks'
import { useRunRoutine } from '../../routines/run/useRunRoutine'
import { CorvessaKexiScoreWidget } from '../../scores/week/CorvessaKexiScoreWidget'
import { getLiveDevice, useIsAtWork, useLiveDevice } from '../state/useLiveDevice'
import type { OverviewTexts } from './deviceOverviewPage'
import { LibraryEntrance } from './LibraryEntrance'
import { overviewStyles as styles } from './overviewStyles'

const source = 'DeviceOverviewScreen'

/** What a person does with a body device */
export function BodyOverview({ device, texts }: { device: Device; texts: OverviewTexts }) {
  // The type joins the feature's own routes with the app's global ones, so the same object serves
  // the `navigate` calls here and `openQuickStart`.
  const navigation = useNavigation<NavigationProp<DeviceRoutes & ReactNavigation.RootParamList>>()
  const look = useDeviceColors(device)
  const isAtWork = useIsAtWork(device)
  // A missing or otherwise falsy live subtype falls back to Corvessa, so the list of routines gets
  // a subtype in any case.
  const subType = useLiveDevice(device, 'subType') || DeviceSubType.Corvessa
  const run = useRunRoutine(source)
  const mine = useMyRoutineStore(s => s.myRoutines)
  const goal = useCorvessaGoalStore(s => s.weeklyGoal)
  // The routine for the goal comes first, so two routines of the person's own make a row of three.
  // Without one for the goal, the stored list is passed on as it is. The memo keeps the same array
  // until the goal, the routines or the texts change.
  const routines = useMemo(() => {
    const forGoal = routineForGoal(goal, texts)
    return forGoal ? [forGoal, ...mine] : mine
  }, [goal, mine, texts])

  const follow = () =>
    withDemoMode(() => {
      // Logged inside the callback, so declining the question about demo mode leaves no launch
      // event. The live device is read at that moment and not when the screen was drawn.
      logDeviceEvent('DM_Lumbra_Details_Launch', source, {}, getLiveDevice(device))
      openQuickStart(navigation, device)
    }, true)

  // The number of routines settles two things at once: with none, the section with its heading is
  // left out and the library shows its title for getting started; with one or more, the section
  // appears and the library takes its standard title. A press on a routine opens its details,
  // while its run button starts it from here.
  return (
    <>
      {isAtWork && (
        <View style={styles.follow}>
          <QVButton
            block
            btnText={texts.lumbra_button_text}
            btnAccessibilityLabel="device-overview-follow-btn"
            onPress={follow}
          />
        </View>
      )}
      {routines.length > 0 && (
        <View style={styles.section}>
          <Heading style={styles.title}>{texts.my_routines_header}</Heading>
          <CorvessaRoutinesHorizontalList
            isTrending={false}
            showAccessory={false}
            deviceSubType={subType}
            routines={routines}
            onPress={routine =>
              navigation.navigate('CORVESSA_ROUTINE_DETAILS', {
                device,
                routine,
                fromLumbra: false,
              })
            }
            onRunPress={routine => run(device, routine)}
          />
        </View>
      )}
      <LibraryEntrance
        label="device-overview-library-btn"
        picture={texts.routine_library_background_imageConnection}
        title={
          routines.length > 0
            ? texts.routine_library_standard_title
            : texts.routine_library_get_started_title
        }
        onPress={() =>
          navigation.navigate('CORVESSA_ROUTINE_MANAGEMENT', { device, fromLumbra: false })
        }
      />
      <CorvessaKexiScoreWidget
        displayType="summary_compact"
        device={device}
        deviceColors={look}
        forceNoKexiScore={false}
      />
    </>
  )
}
