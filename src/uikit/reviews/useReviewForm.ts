import { useCallback, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { useLabels } from '#/labels/useLabels';
import type { StarPress } from '../rating/useRadioGroupNavigation';
import {
  type FormComponentsProps,
  getInputValue,
  initialReviewFormState,
  inputNames,
  isAllRequiredFieldsEntered,
  isDirty,
  isErrorsExist,
  type ReviewErrors,
  ReviewFormInputNames,
  type ReviewFormState,
  type ReviewValues,
  transformToPayload,
  validate,
} from './reviewFormState';

export interface ReviewFormOptions {
  /** Shown until the viewer enters other values. */
  defaultReviewData?: ReviewValues;
  formComponentsProps?: FormComponentsProps;
  maxCommentLength?: number;
  validateOnTyping?: boolean;
  /** Submits without validating. */
  ignoreErrors?: boolean;
  /** Without it, the reported `disabled` is always false. */
  allowDisabledSubmit?: boolean;
  /** Disables submitting until a value differs from its default. */
  shouldDisableIfFormModified?: boolean;
  requiredFields?: readonly ReviewFormInputNames[];
  /** Shows the fields instead of the toggle button. A change resets the form. */
  showReviewForm?: boolean;
  setFormState?: (state: ReviewFormState) => void;
}

interface Entries {
  entered: ReviewValues;
  errors: ReviewErrors;
}

const EMPTY: Entries = { entered: {}, errors: {} };

/** The review form's values and errors, reported to the host after every change. */
export function useReviewForm({
  defaultReviewData = initialReviewFormState,
  formComponentsProps,
  maxCommentLength,
  validateOnTyping = false,
  ignoreErrors = false,
  allowDisabledSubmit = false,
  shouldDisableIfFormModified = true,
  requiredFields = inputNames,
  showReviewForm,
  setFormState,
}: ReviewFormOptions) {
  const [{ entered, errors }, setEntries] = useState(EMPTY);
  const [wasShown, setWasShown] = useState(showReviewForm);
  if (wasShown !== showReviewForm) {
    setWasShown(showReviewForm);
    setEntries(EMPTY);
  }
  const { ratingCommentMaxLength } = useLabels(['ratingCommentMaxLength'], {
    ratingCommentMaxLength: { maxCommentLength },
  });
  const defaults = { ...initialReviewFormState, ...defaultReviewData };
  const values = { ...defaults, ...entered };

  const change = (name: ReviewFormInputNames, input: string | StarPress) =>
    setEntries(current => {
      const previous = current.entered[name] ?? defaults[name];
      const value = getInputValue(name, input, previous);
      const next = { ...current.entered, [name]: value };
      const { length } = String(value);
      if (name === ReviewFormInputNames.COMMENT && maxCommentLength && length > maxCommentLength) {
        return {
          // A default comment may be over the limit already, and must be able to shrink.
          entered: length < String(previous).length ? next : current.entered,
          errors: { ...current.errors, comment: ratingCommentMaxLength.value },
        };
      }
      const revalidates = validateOnTyping || name in current.errors;
      return {
        entered: next,
        errors: revalidates
          ? validate({ ...defaults, ...next }, formComponentsProps)
          : current.errors,
      };
    });

  // In a ref: every page render rebuilds the settings, and a report for each would loop.
  const settings = useRef(formComponentsProps);
  useLayoutEffect(() => {
    settings.current = formComponentsProps;
  });
  const canSubmit = useCallback(
    (submitted: ReviewValues) => {
      if (ignoreErrors) return true;
      const found = validate(submitted, settings.current);
      setEntries(current => ({ ...current, errors: found }));
      return !isErrorsExist(found);
    },
    [ignoreErrors],
  );

  const isValid = !isErrorsExist(errors);
  const disabled =
    allowDisabledSubmit &&
    ((shouldDisableIfFormModified && !isDirty(entered, defaults)) ||
      (!ignoreErrors && !isValid) ||
      isAllRequiredFieldsEntered(requiredFields, values));
  const state = useMemo(
    () => ({ isValid, data: entered, disabled, canSubmit, transformToPayload }),
    [isValid, entered, disabled, canSubmit],
  );
  useEffect(() => {
    setFormState?.(state);
  }, [setFormState, state]);

  return { values, errors, change };
}
