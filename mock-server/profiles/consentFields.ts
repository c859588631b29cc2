import type { Caller } from '../http/ServiceEnv';
import { translate } from '../labels/translate';
import { getSiteUrl } from '../site/siteRoutes';

export function getConsentFields(caller: Caller) {
  const { language } = caller;
  return [
    {
      fieldName: 'termsAndConditions',
      fieldType: 'BINARY_CHOICE',
      functionalPurpose: 'TERMS_AND_CONDITIONS',
      required: true,
      defaultValue: 'false',
      text: translate(language, 'consentTerms'),
    },
    {
      fieldName: 'emailMarketing',
      fieldType: 'BINARY_CHOICE',
      functionalPurpose: 'EMAIL_MARKETING_ALLOWED',
      required: false,
      defaultValue: 'false',
      text: translate(language, 'consentMarketing'),
    },
    {
      fieldName: 'privacyNotice',
      fieldType: 'TEXT',
      required: false,
      text: translate(language, {
        key: 'consentPrivacyNotice',
        values: { url: getSiteUrl(caller, 'privacy') },
      }),
    },
  ];
}

/** A request's list of answers, by field name. */
export function readConsentAnswers(answers: unknown): Record<string, unknown> {
  const list = Array.isArray(answers) ? answers : [];
  return Object.fromEntries(list.map(entry => [String(entry?.promptField), entry?.answer]));
}

export const hasRequiredConsent = (answers: Record<string, unknown>, caller: Caller): boolean =>
  getConsentFields(caller).every(
    ({ fieldName, required }) => !required || answers[fieldName] === true,
  );
