/** One animated property of an element; the browser runs the animation without JS. */
export interface Track {
  property: 'transform' | 'opacity';
  from: string;
  to: string;
  duration: number;
}

const EASING = 'cubic-bezier(0.4, 0, 0.2, 1)';
const running = new WeakMap<HTMLElement, Animation[]>();

const prefersReducedMotion = (): boolean => matchMedia('(prefers-reduced-motion: reduce)').matches;

function readCurrentValues(element: HTMLElement): Record<Track['property'], string> {
  const { transform, opacity } = getComputedStyle(element);
  return { transform, opacity };
}

/**
 * Chromium caches an animated element's base style, and doesn't refresh it when an ancestor stops
 * being hidden or inert: the next animation would leave the screen blank. Any inline change drops
 * the cache, and this one has no effect of its own.
 */
function invalidateStyle({ style }: HTMLElement): void {
  style.order = style.order ? '' : '0';
}

/**
 * Animates an element and holds the final values. An animation that interrupts another continues
 * from the current position. Resolves to true when it finishes, false if it was interrupted.
 */
export async function animateElement(element: HTMLElement, tracks: Track[]): Promise<boolean> {
  const interrupted = running.get(element) ?? [];
  const isRunning = interrupted.some(({ playState }) => playState === 'running');
  const current = isRunning ? readCurrentValues(element) : undefined;
  const isReduced = prefersReducedMotion();
  const animations = tracks.map(({ property, from, to, duration }) =>
    element.animate(
      { [property]: [current?.[property] ?? from, to] },
      { duration: isReduced ? 0 : duration, easing: EASING, fill: 'both' },
    ),
  );
  running.set(element, animations);
  for (const animation of interrupted) animation.cancel();
  invalidateStyle(element);
  try {
    await Promise.all(animations.map(({ finished }) => finished));
    invalidateStyle(element);
    return true;
  } catch {
    // `finished` rejects when an animation is cancelled.
    return false;
  }
}

/** Cancels an element's animations, restoring its layout position. */
export function cancelAnimations(element: HTMLElement): void {
  for (const animation of running.get(element) ?? []) animation.cancel();
  if (running.delete(element)) invalidateStyle(element);
}
