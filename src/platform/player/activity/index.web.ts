import type { WatchActivity } from './types';

/** These do what they say when they have the focus. */
const PRESSED_BY_KEY = 'button, a, [role="button"], [role="radio"], [role="menuitem"]';
const PRESSES: readonly string[] = ['Enter', ' '];

/** A page can't know of a screen reader, but one reads on what has only faded from sight. */
export const watchActivity: WatchActivity = (view, { onActivity, onKey }) => {
  // In a browser a view is its element.
  const element = view as unknown as HTMLElement | null;
  const listening = new AbortController();
  const { signal } = listening;
  element?.addEventListener(
    'pointermove',
    // A finger says what it wants by its taps.
    ({ pointerType }) => pointerType === 'mouse' && onActivity(),
    { signal },
  );
  element?.addEventListener(
    'focusin',
    // A press gives the focus, too.
    ({ target }) => (target as Element).matches(':focus-visible') && onActivity(),
    { signal },
  );
  document.addEventListener(
    'keydown',
    event => {
      const target = event.target as Element;
      const isInView = element?.contains(target) ?? false;
      const isForNobody = target.contains(element) && !element?.closest('[inert]');
      if (!isInView && !isForNobody) return;
      const isPress = PRESSES.includes(event.key) && target.matches(PRESSED_BY_KEY);
      const isShortcut = event.ctrlKey || event.metaKey || event.altKey;
      const isUsed = !isPress && !isShortcut && onKey(event.key, isInView);
      if (isUsed) event.preventDefault();
      if (isUsed || isInView) onActivity();
    },
    { signal },
  );
  return () => listening.abort();
};
