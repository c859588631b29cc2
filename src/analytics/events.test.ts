/*
 * Pins the event names for the three outcomes: the happy path ignores its detail, other details
 * are passed on unchanged, and empty or missing ones become 'unknown'.
 */
import { getUserEngagementEvent } from './events';

test.each([
  ['HAPPY_PATH', 'x', 'user-engagement.prompt.actioned.happy-path'],
  ['NON_HAPPY_PATH', 'Not.Now', 'user-engagement.prompt.actioned.Not.Now'],
  ['NON_HAPPY_PATH', '', 'user-engagement.prompt.actioned.unknown'],
  ['NOT_SHOWN', undefined, 'user-engagement.prompt.not-shown.unknown'],
] as const)('the outcome %s with %p is reported as %s', (outcome, detail, name) => {
  expect(getUserEngagementEvent(outcome, detail)).toBe(name);
});
