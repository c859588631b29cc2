import { isRecord } from '#/lib/isRecord';

export const ValidationType = {
  MinLength: 'minLength',
  MaxLength: 'maxLength',
  ContainsNumber: 'containsNumber',
  LessThan: 'lessThan',
  GreaterThan: 'greaterThan',
  EmailFormat: 'emailFormat',
  RegexValidation: 'regexValidation',
} as const;
export type ValidationType = (typeof ValidationType)[keyof typeof ValidationType];

interface RuleParameters {
  errorMsg?: string;
  length?: number;
  limit?: number;
  regex?: string | RegExp;
}

/** A field's rules, which run in key order. */
export type Validator = Partial<Record<ValidationType, RuleParameters>>;

type Value = string | number;

function failsPattern(value: Value, { regex }: RuleParameters): boolean {
  if (typeof regex !== 'string' && !(regex instanceof RegExp)) return false;
  try {
    // Always a copy: a pattern with the g flag keeps its position between tests.
    return !new RegExp(regex).test(String(value));
  } catch {
    // A pattern that doesn't compile is skipped, like an unknown rule.
    return false;
  }
}

/** Each rule returns true when the value fails it. */
const RULES: Readonly<Record<string, (value: Value, parameters: RuleParameters) => boolean>> = {
  [ValidationType.MinLength]: (value, { length }) => String(value).trim().length < (length ?? 0),
  [ValidationType.MaxLength]: (value, { length }) => String(value).length > (length ?? Infinity),
  [ValidationType.ContainsNumber]: value => !/\d/.test(String(value)),
  [ValidationType.LessThan]: (value, { limit }) => Number(value) < (limit ?? -Infinity),
  [ValidationType.GreaterThan]: (value, { limit }) => Number(value) > (limit ?? Infinity),
  [ValidationType.EmailFormat]: value => !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(String(value)),
  [ValidationType.RegexValidation]: failsPattern,
};

/** The message of the first rule that fails. Unknown rules and rules without a message pass. */
export function runValidators(value: Value, validator?: Validator): string | undefined {
  if (!isRecord(validator)) return undefined;
  for (const [type, parameters] of Object.entries(validator)) {
    const message = parameters?.errorMsg;
    if (!Object.hasOwn(RULES, type) || typeof message !== 'string' || !message) continue;
    if (RULES[type]?.(value, parameters)) return message;
  }
  return undefined;
}
