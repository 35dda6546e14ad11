import { fullName, type Person } from '../world/people.ts'
import { page, safe } from './page.ts'

const initials = (person: Person) => `${person.firstName[0]}${person.lastName[0]}`

const entry = (person: Person) => `<li><button class="person" name="person"
  value="${safe(person.username)}"><span class="face" aria-hidden="true">${safe(initials(person))}</span>
  <span><strong>${safe(fullName(person))}</strong><small>${safe(person.about)}</small></span></button></li>`

/** Lists everybody, a click signs in; the form and "Cancel" stand below. */
export const signInPage = (people: Person[], failed?: { username: string }) =>
  page(
    'Sign in',
    `<h1>Sign in</h1><p>Choose who you want to be in the sandbox.</p>
    <form method="post"><ul>${people.map(entry).join('')}</ul></form>
    <form method="post"><h2>Or with a password</h2>
      ${failed ? '<p class="alert" role="alert">User name and password do not match.</p>' : ''}
      <label>User name<input name="username" autocomplete="username" autocapitalize="none" required
        value="${safe(failed?.username ?? '')}"></label>
      <label>Password<input name="password" type="password" autocomplete="current-password" required></label>
      <button class="action">Sign in</button></form>
    <form method="post"><button class="action quiet" name="cancel" value="yes">Cancel</button></form>`,
  )
