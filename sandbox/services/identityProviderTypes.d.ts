/** The library brings no types; these are of what the sandbox uses. */
declare module 'oidc-provider' {
  import type { IncomingMessage, ServerResponse } from 'node:http'

  // Saving resolves to a string, which for a grant is the id that `Grant.find` takes later.
  type Saved = { save(): Promise<string> }
  type Scopes = {
    addOIDCScope(scope: string): void
    addResourceScope(resource: string, scope: string): void
  }
  // `exp` counts seconds, as in a JWT, so it has to be multiplied by 1000 before it is compared
  // with `Date.now()`.
  type Found = { isValid: boolean; exp: number }

  export type Context = {
    headers: IncomingMessage['headers']
    /**
     * Left unknown on purpose of the types: a handler has to check the shape before it reads a
     * field.
     */
    body: unknown
    type: string
    oidc: {
      params: Record<string, string | undefined>
      client: object & { clientId: string }
      /**
       * Before anyone has signed in there is no `accountId`, and a client without a grant gets
       * undefined, so a caller has to handle both.
       */
      session: { accountId?: string; grantIdFor(clientId: string): string | undefined }
    }
  }

  export default class Provider {
    constructor(issuer: string, configuration: object)
    callback(): (request: IncomingMessage, response: ServerResponse) => void
    on(event: string, listener: (context: Context, error: Error) => void): void
    /**
     * `params` names the request parameters that the grant reads; the provider hands those on in
     * `oidc.params`.
     */
    registerGrantType(name: string, handler: (context: Context) => unknown, params: string[]): void
    interactionDetails(
      request: IncomingMessage,
      response: ServerResponse,
    ): Promise<{ params: Record<string, string | undefined> }>
    interactionFinished(
      request: IncomingMessage,
      response: ServerResponse,
      result: object,
    ): Promise<void>
    readonly Grant: {
      new (properties: object): Scopes & Saved
      find(id: string): Promise<(Scopes & Saved) | undefined>
    }
    readonly AuthorizationCode: new (
      properties: object,
    ) => Saved
    readonly RefreshToken: { find(value: string): Promise<Found | undefined> }
  }

  export const errors: { InvalidGrant: new (description: string) => Error }
  export const interactionPolicy: { base(): { remove(prompt: string): void } }
}
