/** One property of an element on its way; the browser moves it without the script's help. */
export interface Track {
  property: 'transform' | 'opacity';
  from: string;
  to: string;
  duration: number;
}

const EASING = 'cubic-bezier(0.4, 0, 0.2, 1)';
const running = new WeakMap<HTMLElement, Animation[]>();

const wantsLessMotion = (): boolean => matchMedia('(prefers-reduced-motion: reduce)').matches;

function readPlace(element: HTMLElement): Record<Track['property'], string> {
  const { transform, opacity } = getComputedStyle(element);
  return { transform, opacity };
}

/**
 * Moves an element and keeps it at the end of its way. A movement that interrupts another goes on
 * from where the element is. Settles at the end; true unless another movement took over.
 */
export async function glide(element: HTMLElement, tracks: Track[]): Promise<boolean> {
  const interrupted = running.get(element) ?? [];
  const isMoving = interrupted.some(({ playState }) => playState === 'running');
  const place = isMoving ? readPlace(element) : undefined;
  const shortens = wantsLessMotion();
  const animations = tracks.map(({ property, from, to, duration }) =>
    element.animate(
      { [property]: [place?.[property] ?? from, to] },
      { duration: shortens ? 0 : duration, easing: EASING, fill: 'both' },
    ),
  );
  running.set(element, animations);
  for (const animation of interrupted) animation.cancel();
  try {
    await Promise.all(animations.map(({ finished }) => finished));
    return true;
  } catch {
    // The browser rejects the promise of a cancelled movement.
    return false;
  }
}

/** Puts an element back to its place in the layout. */
export function release(element: HTMLElement): void {
  for (const animation of running.get(element) ?? []) animation.cancel();
  running.delete(element);
}
