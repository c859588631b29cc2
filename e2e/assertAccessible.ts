import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';

const axe = readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8');

/** Fails on a serious axe violation. Contrast needs a settled screen, hence the retries. */
export async function assertAccessible(page: Page): Promise<void> {
  await page.evaluate(axe);
  let violations: string[] = [];
  for (let attempt = 0; attempt < 5; attempt += 1) {
    violations = await page.evaluate<string[]>(`axe.run().then(({ violations }) => violations
      .filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .map(({ id, nodes }) => id + ': ' + nodes.map(node => node.html.slice(0, 200)).join(' | ')))`);
    if (!violations.length) return;
  }
  assert.deepEqual(violations, []);
}
