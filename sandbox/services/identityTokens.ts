import { generateKeyPairSync, verify } from 'node:crypto'
import { findPerson, type Person } from '../world/people.ts'
import type { World } from '../world/world.ts'

type Claims = { sub: string; iat: number; exp: number; client_id?: string }

const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })

/** Signs everything that the identity provider hands out; new with each start of the sandbox. */
export const signingKey = { ...privateKey.export({ format: 'jwk' }), use: 'sig', alg: 'RS256' }

/** The claims of a token that the provider has signed and that has not expired. */
export function readClaims(token: string): Claims | undefined {
  const [header, payload = '', signature = ''] = token.split('.')
  const signed = Buffer.from(`${header}.${payload}`)
  if (!verify('sha256', signed, publicKey, Buffer.from(signature, 'base64url'))) return undefined
  const claims: Claims = JSON.parse(Buffer.from(payload, 'base64url').toString())
  return claims.exp * 1000 > Date.now() ? claims : undefined
}

/** The person whom an access token stands for; an ID token does not pass for one. */
export function verifyAccessToken(world: World, token: string): Person | undefined {
  const claims = readClaims(token)
  return claims?.client_id ? findPerson(world, { subject: claims.sub }) : undefined
}
