import { gql } from '@apollo/client'
import type { CommonStrings } from '@qv/services/cms/commonStrings'
import { contentQuery } from '@qv/services/content/contentQuery'
import type { Picture } from '@qv/services/content/picture'

type PreSignInPage = {
  title: string
  greeting: string
  hero_imageConnection: Picture
  statement: string
  sign_up: string
  sign_in: string
  skip_sign_in: string
}

export const FETCH_ALL_PRE_SIGN_IN = contentQuery<{ result: PreSignInPage }>(gql`
  query fetchAllPreSignIn($locale: String!) {
    result: all_pre_sign_in_page(locale: $locale, fallback_locale: true) {
      items {
        title
        greeting
        hero_imageConnection { edges { node { url } } }
        statement
        sign_up
        sign_in
        skip_sign_in
      }
    }
  }
`)

export const defaultTexts = ({ signUp, signIn }: Readonly<CommonStrings>) => ({
  greeting: 'Welcome to Pelto',
  sign_up: signUp || 'Create an account',
  sign_in: signIn || 'Sign in',
  skip_sign_in: 'Look around first',
})
