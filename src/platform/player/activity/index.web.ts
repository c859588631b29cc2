import type { GetRevealProps, WatchActivity } from './types';

/** Elements that handle Enter and Space themselves when focused. */
const PRESSED_BY_KEY = 'button, a, [role="button"], [role="radio"], [role="menuitem"]';
const PRESSES: readonly string[] = ['Enter', ' '];

export const watchActivity: WatchActivity = (view, { onActivity, onKey }) => {
  // On web a view ref is the DOM element.
  const element = view as unknown as HTMLElement | null;
  const listening = new AbortController();
  const { signal } = listening;
  element?.addEventListener(
    'pointermove',
    // Touch input is handled as taps.
    ({ pointerType }) => pointerType === 'mouse' && onActivity(),
    { signal },
  );
  element?.addEventListener(
    'focusin',
    // A click also sets focus; only keyboard focus counts.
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
      // An overlay's input or slider keeps its keys.
      if (event.defaultPrevented || target.matches('input, textarea')) return;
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

/** Hidden controls still take the focus, which shows them. */
export const getRevealProps: GetRevealProps = () => ({});
