import { BackPressLine } from './BackPressLine';
import type { BackPress } from './types';

const line = new BackPressLine();

/** Marks the one history entry that the browser's back button may use up. */
const SPARE = 'isSpareForBackPress';

const isSpare = (state: unknown): boolean =>
  typeof state === 'object' && state !== null && SPARE in state;

function keepSpareEntry(): void {
  if (!isSpare(history.state)) history.pushState({ ...history.state, [SPARE]: true }, '');
}

function pressOnEscape(event: KeyboardEvent): void {
  const isMeant = event.key === 'Escape' && !event.repeat && !event.isComposing;
  if (isMeant && !event.defaultPrevented) line.press();
}

keepSpareEntry();
window.addEventListener('popstate', ({ state }) => {
  if (isSpare(state)) return;
  keepSpareEntry();
  line.press();
});
window.addEventListener('keydown', pressOnEscape);

export const backPress: BackPress = line;
