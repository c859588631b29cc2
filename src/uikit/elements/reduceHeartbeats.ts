import type { Heartbeat } from '#/content/heartbeats/types';

/** The last watched title of each collection, keyed by the placeholder name that page text uses. */
export function reduceHeartbeats(
  heartbeats: readonly Partial<Heartbeat>[],
): Record<string, string | undefined> {
  const titles: Record<string, string | undefined> = {};
  for (const { id, metadata, contentContext } of heartbeats) {
    const [collection] = contentContext ?? [];
    if (!collection || !id || !metadata) continue;
    titles[`${collection.type}_${collection.id}_TITLE`] = metadata.title;
  }
  return titles;
}
