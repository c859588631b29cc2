import { useContext } from 'react';
import { useLabels } from '#/labels/useLabels';
import { isRecord } from '#/lib/isRecord';
import { ComponentsContext } from '../context/ComponentsContext';
import { isBoolean, isElements, isFunction, isNumber, isString } from '../elements/guards';
import { pickProps, pickValid } from '../elements/pickProps';
import type { ElementProps } from '../elements/types';
import { RATING_GUARDS } from '../rating/Rating';
import { ReviewForm, type ReviewFormProps } from './ReviewForm';

const GUARDS = {
  ...RATING_GUARDS,
  allowDisabledSubmit: isBoolean,
  buttonActions: isElements,
  formComponentsProps: isRecord,
  ignoreErrors: isBoolean,
  maxCommentLength: isNumber,
  requiredFields: (value: unknown) => Array.isArray(value) && value.every(isString),
  setFormState: isFunction,
  shouldDisableIfFormModified: isBoolean,
  shouldDisplayErrors: isBoolean,
  showReviewForm: isBoolean,
  toggleButton: isElements,
};
const VALUE_GUARDS = { username: isString, comment: isString, rating: isNumber };

/** Renders a page's review form element. A host's own props override the page's context. */
export function MappedReviewForm(props: ElementProps<Omit<ReviewFormProps, 'style'>>) {
  const { context, defaultReviewData, ...formProps } = pickProps(props, GUARDS);
  const { showReviewForm, setFormState } = useContext(ComponentsContext);
  const { ttsReviewCount } = useLabels(['ttsReviewCount']);
  return (
    <ReviewForm
      accessibilityLabelFormat={ttsReviewCount.value}
      setFormState={setFormState}
      showReviewForm={showReviewForm}
      testID={`${context.key}-mapped-form`}
      {...formProps}
      defaultReviewData={pickValid(defaultReviewData, VALUE_GUARDS)}
    />
  );
}
