import { act, fireEvent, screen } from '@testing-library/react-native';
import { pageElement, renderKitElement } from '#/testing/renderKitElement';
import type { ReviewFormState } from './reviewFormState';
import { runValidators, type Validator } from './validators';

const form = (attributes = {}) =>
  pageElement('reviewForm', {
    formComponentsProps: {
      usernameInput: {
        label: 'Name',
        validator: { minLength: { length: 3, errorMsg: 'Too short' } },
      },
      commentInput: { label: 'Review' },
    },
    ...attributes,
  });

function renderForm(attributes = {}) {
  const setFormState = jest.fn();
  const view = renderKitElement(form(attributes), { context: { setFormState } });
  return { ...view, setFormState, getState: (): ReviewFormState => setFormState.mock.lastCall[0] };
}

const type = (field: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(field), text);
const pressStar = (stars: number) =>
  fireEvent.press(screen.getByLabelText(new RegExp(`^${stars} out`)));

it('enables submitting once every field is filled, and builds the payload', () => {
  const { getState } = renderForm({ allowDisabledSubmit: true });
  type('Name', 'Ann');
  type('Review', 'Good');
  expect(getState().disabled).toBe(true);
  pressStar(4);
  const { data, disabled, transformToPayload } = getState();
  expect(disabled).toBe(false);
  expect(transformToPayload({ ...data, metadata: { id: 7, rating: 1 } })).toStrictEqual({
    id: 7,
    review: 'Good',
    rating: 4,
    displayName: 'Ann',
  });
  pressStar(4);
  expect(getState().data.rating).toBe(0);
});

it('shows errors only after a submit attempt, and clears them while typing', () => {
  const { getState } = renderForm();
  type('Name', 'An');
  expect(screen.queryByText('Too short')).toBeNull();
  act(() => expect(getState().canSubmit(getState().data)).toBe(false));
  expect(screen.getByText('Too short')).toBeOnTheScreen();
  type('Name', 'Ann');
  expect(getState().isValid).toBe(true);
});

it('counts a stored name as entered, so that a corrected comment can be submitted', () => {
  const { getState } = renderForm({
    allowDisabledSubmit: true,
    defaultReviewData: { username: 'Ann', rating: 4 },
    maxCommentLength: 3,
    shouldHideUsernameField: true,
  });
  type('Review', 'abcd');
  type('Review', 'abc');
  expect(getState()).toMatchObject({ isValid: true, disabled: false });
});

it('refuses a longer comment over the limit but accepts a shorter one', () => {
  renderForm({ maxCommentLength: 3, defaultReviewData: { comment: 'abcde' } });
  type('Review', 'abcdef');
  expect(screen.getByDisplayValue('abcde')).toBeOnTheScreen();
  type('Review', 'abcd');
  expect(screen.getByText('4/3')).toBeOnTheScreen();
  expect(screen.getByText('Maximum length of 3 characters exceeded')).toBeOnTheScreen();
  type('Review', 'abc');
  expect(screen.queryByText(/^Maximum length/)).toBeNull();
});

it("doesn't report again for rebuilt settings, and resets when it is toggled", () => {
  const { update, setFormState, getState } = renderForm();
  update(form());
  expect(setFormState).toHaveBeenCalledTimes(1);
  type('Name', 'Ann');
  update(form({ showReviewForm: true }));
  expect(getState().data).toEqual({});
});

const errorMsg = 'Wrong';
const rules: [Validator, passes: string | number, fails: string | number][] = [
  [{ minLength: { errorMsg, length: 3 } }, 'abc', '  ab  '],
  [{ maxLength: { errorMsg, length: 2 } }, 'ab', 'ab '],
  [{ containsNumber: { errorMsg } }, 'a1', 'a'],
  [{ lessThan: { errorMsg, limit: 1 } }, 1, 0],
  [{ greaterThan: { errorMsg, limit: 4 } }, 4, 5],
  [{ emailFormat: { errorMsg } }, 'a@b.c', 'a@b'],
  [{ regexValidation: { errorMsg, regex: /a/g } }, 'a', 'b'],
  [
    { regexValidation: { errorMsg: 'Skipped', regex: '(' }, containsNumber: { errorMsg } },
    '1',
    'a',
  ],
  [{ minLength: { length: 9 }, containsNumber: { errorMsg } }, '1', 'a'],
];
it.each(rules)('validates with %j', (validator, passes, fails) => {
  const messages = [passes, passes, fails].map(value => runValidators(value, validator));
  expect(messages).toEqual([undefined, undefined, errorMsg]);
});
