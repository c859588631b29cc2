import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import { waitUntil } from '../src/testing/waitUntil';

/** Moves the focus to an element, or into it, with the Tab key alone. */
export async function tabTo(target: Locator): Promise<void> {
  const hasFocus = () => target.evaluate(element => element.contains(document.activeElement));
  // Until no splash covers it. Chromium sometimes tabs on from an element that has been hovered.
  await waitUntil(() =>
    target.evaluate(
      element =>
        element.checkVisibility({ visibilityProperty: true }) && !element.closest('[inert]'),
    ),
  );
  for (let presses = 0; !(await hasFocus()); presses += 1) {
    assert.ok(presses < 30, `Tab never reaches ${target}`);
    await target.page().keyboard.press('Tab');
  }
}
