/*
 * Builds the HTML of the sign-in page in one language. Each way to go on is a form that posts to
 * the page's own address, and the names of its fields tell the receiver which was taken: person
 * for a click, username and password for the typed way, cancel for giving up. After a failed try
 * the same page comes back with a message and the user name that was typed.
 */
import { text } from '../cms/fields.ts'
import { words } from '../content/shared/words.ts'
import { fullName, type Person } from '../world/people.ts'
import { inLanguage, page, safe } from './page.ts'

const texts = {
  title: words.signIn,
  choose: text({
    en: 'Choose who you want to be in the sandbox.',
    es: 'Elige quién quieres ser en el sandbox.',
    fr: 'Choisissez qui vous voulez être dans le bac à sable.',
    de: 'Wählen Sie, wer Sie in der Sandbox sein möchten.',
    ja: 'サンドボックスで使う人物を選んでください。',
    'zh-chs': '请选择您在沙盒中的身份。',
  }),
  withPassword: text({
    en: 'Or with a password',
    es: 'O con contraseña',
    fr: 'Ou avec un mot de passe',
    de: 'Oder mit Passwort',
    ja: 'またはパスワードで',
    'zh-chs': '或使用密码',
  }),
  noMatch: text({
    en: 'User name and password do not match.',
    es: 'El nombre de usuario y la contraseña no coinciden.',
    fr: 'Le nom d’utilisateur et le mot de passe ne correspondent pas.',
    de: 'Benutzername und Passwort passen nicht zusammen.',
    ja: 'ユーザー名とパスワードが一致しません。',
    'zh-chs': '用户名与密码不匹配。',
  }),
  userName: words.userName,
  password: words.password,
  cancel: words.cancel,
}

/**
 * Both names must have at least one character.
 */
const initials = (person: Person) => `${person.firstName[0]}${person.lastName[0]}`

/**
 * The button sends the username as the field person, which chosenPerson in the identity service
 * reads before it looks at a password.
 */
const entry = (person: Person) => `<li><button class="person" name="person"
  value="${safe(person.username)}"><span class="face" aria-hidden="true">${safe(initials(person))}</span>
  <span><strong>${safe(fullName(person))}</strong><small lang="en">${safe(person.about)}</small></span></button></li>`

/** Lists everybody, a click signs in; the form and "Cancel" stand below. */
export function signInPage(language: string, people: Person[], failed?: { username: string }) {
  const { title, choose, withPassword, noMatch, userName, password, cancel } = inLanguage(
    texts,
    language,
  )
  // The forms are separate because the browser holds back a form whose required fields are empty;
  // in one form, a click on a person or on "Cancel" would ask for a password first. After a
  // failure the focus goes to the password, and aria-describedby ties that field to the message.
  return page(
    language,
    title,
    `<h1>${title}</h1><p>${choose}</p>
    <form method="post"><ul>${people.map(entry).join('')}</ul></form>
    <form method="post"><h2>${withPassword}</h2>
      ${failed ? `<p class="alert" role="alert" id="failure">${noMatch}</p>` : ''}
      <label>${userName}<input name="username" autocomplete="username" autocapitalize="none"
        required value="${safe(failed?.username ?? '')}"></label>
      <label>${password}<input name="password" type="password" autocomplete="current-password"
        required ${failed ? 'autofocus aria-invalid="true" aria-describedby="failure"' : ''}></label>
      <button class="action">${title}</button></form>
    <form method="post"><button class="action quiet" name="cancel" value="yes">${cancel}</button></form>`,
  )
}
