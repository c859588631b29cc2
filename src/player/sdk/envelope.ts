import type { Envelope } from '#/platform/player/types';

/** The form in which every record reaches the player; absent members stay away. */
export const toEnvelope = (data: unknown): Envelope => JSON.stringify({ data });
