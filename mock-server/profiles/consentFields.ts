import type { Language } from '../labels/languages';
import { say } from '../labels/say';

export function getConsentFields(language: Language) {
  return [
    {
      fieldName: 'termsAndConditions',
      fieldType: 'BINARY_CHOICE',
      functionalPurpose: 'TERMS_AND_CONDITIONS',
      required: true,
      defaultValue: 'false',
      text: say(language, 'consentTerms'),
    },
    {
      fieldName: 'emailMarketing',
      fieldType: 'BINARY_CHOICE',
      functionalPurpose: 'EMAIL_MARKETING_ALLOWED',
      required: false,
      defaultValue: 'false',
      text: say(language, 'consentMarketing'),
    },
  ];
}
