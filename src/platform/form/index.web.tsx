import type { KeyboardEvent, SyntheticEvent } from 'react';
import type { FormProps, LinkProps } from './types';

/**
 * Browsers paint autofilled inputs in their own light colours. They also preview a saved login
 * without a change event, so the caption that follows the input has to be hidden here.
 */
const AUTOFILL_CSS = `
form input:autofill { background-clip: text; -webkit-text-fill-color: #fff; caret-color: #fff }
form input:autofill + [aria-hidden] { visibility: hidden }`;

/** A real form element, which password managers look for. It never navigates. */
export function Form({ onSubmit, children }: FormProps) {
  return (
    <form
      // A script's `form.submit()` skips the handler; a POST keeps the values out of the URL.
      method="post"
      noValidate
      onSubmit={event => {
        event.preventDefault();
        onSubmit();
      }}
      style={{ display: 'flex', flexDirection: 'column', margin: 0 }}
    >
      <style href="form-autofill" precedence="default">
        {AUTOFILL_CSS}
      </style>
      {children}
    </form>
  );
}

export const keepInputFocus: object = {
  onMouseDown: (event: SyntheticEvent) => event.preventDefault(),
};

/** Browsers press a link by keyboard only if it has an `href`, which would leave the app. */
export const getLinkProps = (
  onPress: () => void,
): LinkProps & { onKeyDown(event: KeyboardEvent): void } => ({
  role: 'link',
  onPress,
  onKeyDown({ key, repeat }) {
    if (key === 'Enter' && !repeat) onPress();
  },
});

/** react-native-web handles Space only for the button role. */
export const pressOnSpace = (onPress: () => void): object => ({
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== ' ') return;
    event.preventDefault();
    if (!event.repeat) onPress();
  },
});
