import { isRecord } from '#/lib/isRecord';
import type { StarPress } from '../rating/useRadioGroupNavigation';
import { runValidators, type Validator } from './validators';

export const ReviewFormInputNames = {
  COMMENT: 'comment',
  USERNAME: 'username',
  RATING: 'rating',
} as const;
export type ReviewFormInputNames = (typeof ReviewFormInputNames)[keyof typeof ReviewFormInputNames];

export const inputNames: readonly ReviewFormInputNames[] = [
  ReviewFormInputNames.USERNAME,
  ReviewFormInputNames.COMMENT,
  ReviewFormInputNames.RATING,
];

export const initialReviewFormState = { rating: 0, username: '', comment: '' };

export interface ReviewValues {
  username?: string;
  comment?: string;
  /** 0 is no score. */
  rating?: number;
  /** A host may add these two for the payload. */
  title?: string;
  metadata?: Record<string, unknown>;
}

export type ReviewErrors = Partial<Record<ReviewFormInputNames, string>>;

/** What the form reports to its host, which submits it. */
export type ReviewFormState = {
  isValid: boolean;
  /** Only what the viewer entered: merge it over the defaults before sending. */
  data: ReviewValues;
  /** Whether the submit button should be disabled. */
  disabled: boolean;
  /** Validates the values and shows their errors. */
  canSubmit: (values: ReviewValues) => boolean;
  transformToPayload: typeof transformToPayload;
};

type FormPart =
  `${ReviewFormInputNames}Input` | 'formContainer' | 'error' | 'labelProps' | 'bottomLabelProps';

export type PartSettings = Readonly<Record<string, unknown>>;
export type FormComponentsProps = Partial<Record<FormPart, PartSettings>>;

export function getComponentProps(
  settings: FormComponentsProps | undefined,
  part: FormPart,
): PartSettings {
  const partSettings = settings?.[part];
  return isRecord(partSettings) ? partSettings : {};
}

export function validate(
  values: ReviewValues,
  settings: FormComponentsProps | undefined,
): ReviewErrors {
  const errors: ReviewErrors = {};
  for (const name of inputNames) {
    const { validator } = getComponentProps(settings, `${name}Input`);
    const message = runValidators(
      values[name] ?? initialReviewFormState[name],
      validator as Validator,
    );
    if (message) errors[name] = message;
  }
  return errors;
}

export const isErrorsExist = (errors: ReviewErrors): boolean => Object.keys(errors).length > 0;

export const isDirty = (entered: ReviewValues, defaults?: ReviewValues): boolean =>
  inputNames.some(name => name in entered && (!defaults || entered[name] !== defaults[name]));

/** Despite its name, true when a required field is still empty. */
export const isAllRequiredFieldsEntered = (
  names: readonly ReviewFormInputNames[],
  values: ReviewValues,
): boolean => names.some(name => !values[name]);

/** A field's new value. Pressing the current score again clears it. */
export function getInputValue(
  name: ReviewFormInputNames,
  value: string | number | StarPress,
  previous?: string | number,
): string | number {
  if (typeof value !== 'object') return value;
  return name === ReviewFormInputNames.RATING && value.rating === previous ? 0 : value.rating;
}

/** The review as the API takes it. */
export function transformToPayload({ title, metadata, comment, rating, username }: ReviewValues) {
  return {
    ...(title !== undefined && { title }),
    ...metadata,
    review: comment,
    rating,
    displayName: username,
  };
}
