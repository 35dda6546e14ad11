export type Params = Record<string, unknown>

export type Analytics = {
  /** The names of the configured apps; throws when the platform has no configuration. */
  apps(): string[]
  logEvent(name: string, params?: Params): Promise<void>
  logScreenView(params: { screen_name: string; screen_class?: string }): Promise<void>
  logLogin(method: string): Promise<void>
  setUserId(id: string | null): Promise<void>
  setUserProperties(properties: Params): Promise<void>
}
