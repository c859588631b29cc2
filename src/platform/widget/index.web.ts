import type { UpcomingWidget } from './types';

/** Web has no home-screen widget. */
export const upcomingWidget: UpcomingWidget | undefined = undefined;

export function registerWidget(): void {}
