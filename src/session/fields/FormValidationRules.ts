import type { AuthenticationProviderField } from '#/session/types';
import { AuthenticationFieldNameEnum as FieldName } from '#/session/vocabulary';
import { EMOJI_ERROR_PATTERN_REGEX } from './emojiPattern';
import type { ValidationRule } from './types';

export const VALID_EMAIL_REGEX =
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/;

const PRINTABLE_ASCII = /^[\x20-\x7E]*$/;

/** Alternative rulesets for fields that share a name. */
export const RulesetVariant = { PASSWORD_REGISTER: 'passwordRegister' } as const;
export type RulesetVariant = (typeof RulesetVariant)[keyof typeof RulesetVariant];

/** The field properties that determine its rules. */
type RuledField = Pick<
  AuthenticationProviderField,
  'fieldName' | 'required' | 'isRequiredMessageLabel' | 'regexValidation' | 'invalidMessageLabel'
>;

/** Builds a form field's validation rules; they run in ascending `order`. */
export class FormValidationRules {
  static required(errorMessage?: string): ValidationRule {
    return { required: true, errorMessage, order: 0 };
  }

  static validAscii(): ValidationRule {
    return { regex: PRINTABLE_ASCII, errorMessage: 'mustBePrintableAscii', order: 10 };
  }

  static noEmoji(): ValidationRule {
    return {
      regex: EMOJI_ERROR_PATTERN_REGEX,
      isRegexErrorPattern: true,
      errorMessage: 'noEmoji',
      order: 11,
    };
  }

  static maxLength(maxLength: number): ValidationRule {
    return { maxLength, errorMessage: 'isTooLong', order: 21 };
  }

  static minLength(minLength: number): ValidationRule {
    return { minLength, errorMessage: 'isTooShort', order: 22 };
  }

  static matchField(matchField: string): ValidationRule {
    return { matchField, errorMessage: 'passwordsDontMatch', order: 23 };
  }

  static validEmail(): ValidationRule {
    return { regex: VALID_EMAIL_REGEX, errorMessage: 'emailMustBeInAscii', order: 31 };
  }

  static validRegex(regex: RegExp, errorMessage?: string): ValidationRule {
    return { regex, errorMessage, order: 40 };
  }

  /** Built-in rules by field name, applied regardless of the realm's settings. */
  static readonly baseRuleset: Readonly<Record<string, readonly ValidationRule[] | undefined>> = {
    [FieldName.ADDRESS_LINE_1]: [FormValidationRules.noEmoji(), FormValidationRules.validAscii()],
    [FieldName.ADDRESS_POST_CODE]: [
      FormValidationRules.noEmoji(),
      FormValidationRules.validAscii(),
      FormValidationRules.maxLength(12),
    ],
    [RulesetVariant.PASSWORD_REGISTER]: [
      FormValidationRules.minLength(4),
      FormValidationRules.maxLength(256),
    ],
    [FieldName.PASSWORD_CONFIRM]: [
      FormValidationRules.noEmoji(),
      FormValidationRules.matchField(FieldName.PASSWORD),
    ],
    [FieldName.EMAIL]: [FormValidationRules.noEmoji(), FormValidationRules.validEmail()],
    [FieldName.FIRST_NAME]: [FormValidationRules.noEmoji(), FormValidationRules.maxLength(64)],
    [FieldName.LAST_NAME]: [FormValidationRules.noEmoji(), FormValidationRules.maxLength(64)],
    [FieldName.FULL_NAME]: [FormValidationRules.noEmoji(), FormValidationRules.maxLength(256)],
    [FieldName.PHONE_NUMBER]: [FormValidationRules.noEmoji()],
    [FieldName.TAX_NUMBER]: [FormValidationRules.noEmoji()],
  };

  /** Throws when the realm's pattern for the field is not a valid regex. */
  static getRuleset(field: RuledField, variant?: RulesetVariant): ValidationRule[] {
    const { fieldName = '', required, isRequiredMessageLabel } = field;
    const rules = [...(FormValidationRules.baseRuleset[variant ?? fieldName] ?? [])];
    if (required) rules.push(FormValidationRules.required(isRequiredMessageLabel));
    if (field.regexValidation) {
      const pattern = new RegExp(field.regexValidation);
      rules.push(FormValidationRules.validRegex(pattern, field.invalidMessageLabel));
    }
    return rules.sort((first, second) => first.order - second.order);
  }
}
