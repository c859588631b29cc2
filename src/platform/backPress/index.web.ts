// Cleans the page URL before this module copies it into a new history entry.
import '#/platform/links/pageLink';
import { BackPressChain } from './BackPressChain';
import type { BackPress } from './types';

const line = new BackPressChain();

/**
 * The browser's back button pops a history entry, so a spare entry is always kept on top of the
 * page's own. A press consumes it, and it is then pushed again.
 */
const PLACE = 'placeForBackPress';
type Place = 'page' | 'spare';

const getPlace = (state: unknown): Place | undefined =>
  (state as Record<typeof PLACE, Place> | null)?.[PLACE];

function keepSpareEntry(): void {
  if (getPlace(history.state) === 'spare') return;
  history.replaceState({ ...history.state, [PLACE]: 'page' }, '');
  history.pushState({ ...history.state, [PLACE]: 'spare' }, '');
}

keepSpareEntry();

window.addEventListener('popstate', ({ state }) => {
  const place = getPlace(state);
  keepSpareEntry();
  if (place === 'page') line.press();
});

// Text props stop key events from propagating, so listen in the capture phase.
window.addEventListener(
  'keydown',
  event => {
    const isMeant = event.key === 'Escape' && !event.repeat && !event.isComposing;
    if (isMeant && !event.defaultPrevented) line.press();
  },
  { capture: true },
);

export const backPress: BackPress = line;
