import assert from 'node:assert/strict';
import type { Locator } from 'playwright-core';

/** Moves the focus to an element, or into it, with the Tab key alone. */
export async function tabTo(target: Locator): Promise<void> {
  const hasFocus = () => target.evaluate(element => element.contains(document.activeElement));
  // Waits until no splash or transition covers it.
  await target.hover();
  for (let presses = 0; !(await hasFocus()); presses += 1) {
    assert.ok(presses < 30, `Tab never reaches ${target}`);
    await target.page().keyboard.press('Tab');
  }
}
