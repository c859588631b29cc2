import type { Envelope } from '#/platform/player/types';

/** Serialises data for the player; undefined properties are omitted. */
export const toEnvelope = (data: unknown): Envelope => JSON.stringify({ data });
