import type { ParamListBase } from '@react-navigation/native'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ComponentType } from 'react'
import { lazyScreen } from './lazyScreen'

type ScreenEntry = {
  options?: NativeStackNavigationOptions
  /** Loads the screen when it is first opened. */
  // biome-ignore lint/suspicious/noExplicitAny: each screen takes the properties of its own route
  load: () => Promise<ComponentType<any>>
}

/** The screens of a feature by their routes. Its stacks share them. */
export type ScreenTable<Routes extends ParamListBase> = {
  [Name in keyof Routes & string]: ScreenEntry
}

/** What the stacks hand to `Stack.Screen`, in the order of the table. */
export const stackScreens = <Routes extends ParamListBase>(table: ScreenTable<Routes>) =>
  Object.entries<ScreenEntry>(table).map(([name, { load, options }]) => ({
    name: name as keyof Routes & string,
    component: lazyScreen(load),
    options,
  }))
