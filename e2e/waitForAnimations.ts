import type { Page } from 'playwright-core';

const STILL_FRAMES = 6;

/**
 * Waits until nothing moves or fades. Reanimated writes inline styles, which `getAnimations`
 * doesn't report, so those are observed too. Endless animations, like spinners, don't count.
 */
export async function waitForAnimations(page: Page): Promise<void> {
  await page.evaluate(async stillFrames => {
    let still = 0;
    const observer = new MutationObserver(() => {
      still = 0;
    });
    observer.observe(document.body, { attributeFilter: ['style'], subtree: true });
    const isRunning = ({ effect, playState }: Animation) =>
      playState === 'running' && Number(effect?.getComputedTiming().endTime) < 2000;
    const deadline = performance.now() + 10_000;
    while (still < stillFrames) {
      if (performance.now() > deadline) throw new Error('The page never stopped animating');
      await new Promise(requestAnimationFrame);
      still = document.getAnimations().some(isRunning) ? 0 : still + 1;
    }
    observer.disconnect();
  }, STILL_FRAMES);
}
