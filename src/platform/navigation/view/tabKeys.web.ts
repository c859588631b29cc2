import type { KeyboardEvent } from 'react';

const STEPS: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };

/** Standard tablist keys: the arrows move focus and Space activates. */
function onKeyDown(event: KeyboardEvent<HTMLElement>): void {
  const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>('[role="tab"]')];
  const index = tabs.indexOf(event.target as HTMLElement);
  const step = STEPS[event.key];
  if (index < 0 || (step === undefined && event.key !== ' ')) return;
  event.preventDefault();
  const isRTL = getComputedStyle(event.currentTarget).direction === 'rtl';
  if (step === undefined) tabs[index]?.click();
  else tabs[(index + (isRTL ? -step : step) + tabs.length) % tabs.length]?.focus();
}

export const tabKeys = { onKeyDown };
