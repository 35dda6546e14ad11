/*
 * Picks the set of texts for the question about a doubtful address by the language of the current
 * locale. The language is put in lower case and looked up as a whole key: "FR" finds the French
 * texts, while "fr-ca" would match no key and give the English ones. A locale without a language
 * ends at the same fallback, so a caller gets a full set in each case.
 */
import { useLocalization } from '@qv/services/localization/localization'

/**
 * Its shape is the type of each entry below and of what the hook returns. A key added here must
 * also be added to es, fr and zh before the types check; vi takes it over through its spread.
 */
const en = {
  validation_alert: 'The address you entered is not valid.',
  address_verification_context:
    'Sorry, we think that your address may be incorrect or incomplete. To proceed, please choose one of the options below.',
  original: 'You Entered',
  suggested: 'We Recommend',
  no_suggestions_found: 'No suggestions.',
  cancel: 'Edit',
  confirm_address: 'Proceed with Address',
}

/** In any other language people read English. */
const languages: Record<string, typeof en> = {
  en,
  es: {
    validation_alert: 'El domicilio que ingresaste no es válido.',
    address_verification_context:
      'Lo sentimos. Creemos que tu dirección es incorrecta o está incompleta. Para continuar, elige una de las siguientes opciones.',
    original: 'Ingresaste',
    suggested: 'Recomendamos',
    no_suggestions_found: 'No se encontraron sugerencias.',
    cancel: 'Editar',
    confirm_address: 'Continuar con domicilio',
  },
  fr: {
    validation_alert: 'L’adresse que vous avez saisie n’est pas valide.',
    address_verification_context:
      'Désolés, nous pensons que l’adresse que vous  avez saisie est peut-être incorrecte ou incomplète.  Pour poursuivre, sélectionnez l’une des options  ci-dessous.',
    original: 'Vous avez saisi',
    suggested: 'Nous recommandons',
    no_suggestions_found: 'Aucune suggestion trouvée.',
    cancel: 'Modifier',
    confirm_address: "Continuer avec l'adresse saisie",
  },
  vi: {
    ...en,
    address_verification_context:
      'Sorry, we think that your address may be incorrect or incomplete. To proceed, please chose one of the options below.',
  },
  zh: {
    validation_alert: '輸入地址無效',
    address_verification_context: '抱歉，您輸入的地址可能不正確或不完整。請選擇下方選項以繼續。',
    original: '您輸入的地址',
    suggested: '我們建議的地址',
    no_suggestions_found: '找不到建議的地址。',
    cancel: '編輯',
    confirm_address: '以此地址繼續',
  },
}

/** What the question after a doubtful address says */
export const useShippingAddressConfirmationTranslations = (): typeof en =>
  languages[useLocalization().locale.language?.toLowerCase() ?? ''] ?? en
