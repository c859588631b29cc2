import { BackPressChain } from './BackPressChain';
import type { BackPress } from './types';

const line = new BackPressChain();

/**
 * The browser's back button leads from one history entry to the one before. So there is always a
 * spare entry on top of the page's own, which a press uses up and which is then put back.
 */
const PLACE = 'placeForBackPress';
type Place = 'page' | 'spare';

const getPlace = (state: unknown): Place | undefined =>
  (state as Record<typeof PLACE, Place> | null)?.[PLACE];

/** What a used link left of the page's address; going back must not bring its secrets back. */
let address = location.href;
window.navigation?.addEventListener('currententrychange', ({ navigationType }) => {
  if (navigationType === 'replace') address = location.href;
});

function keepSpareEntry(): void {
  if (getPlace(history.state) === 'spare') return;
  history.replaceState({ ...history.state, [PLACE]: 'page' }, '', address);
  history.pushState({ ...history.state, [PLACE]: 'spare' }, '');
}

keepSpareEntry();

window.addEventListener('popstate', ({ state }) => {
  const place = getPlace(state);
  // An entry without a place is new: somebody gave the page another address.
  if (!place) address = location.href;
  keepSpareEntry();
  if (place === 'page') line.press();
});

// Text fields keep their keys to themselves, so the press is heard on its way in.
window.addEventListener(
  'keydown',
  event => {
    const isMeant = event.key === 'Escape' && !event.repeat && !event.isComposing;
    if (isMeant && !event.defaultPrevented) line.press();
  },
  { capture: true },
);

export const backPress: BackPress = line;
