import type { ComponentType } from 'react';
import type { ImageSource } from '#/platform/image/types';

interface StoredIconProps {
  width: number;
  height: number;
  fill?: string;
  accessible?: boolean;
  accessibilityLabel?: string;
  role?: 'img';
}

/**
 * Client-provided icon overrides, keyed by name and state ("Close_HOVER") or by name alone. This
 * build has none.
 */
export const iconStoreSVGs: Record<string, ComponentType<StoredIconProps>> = {};
export const iconStoreImages: Record<string, ImageSource> = {};

/** The state-specific entry, falling back to the default one. */
export function findStoredIcon<Entry>(
  store: Record<string, Entry>,
  icon: string,
  state: string,
): Entry | undefined {
  const key = [`${icon}_${state}`, icon].find(name => Object.hasOwn(store, name));
  return key === undefined ? undefined : store[key];
}
