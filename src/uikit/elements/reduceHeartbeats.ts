import type { Heartbeat } from '#/content/heartbeats/types';

/** The title that was watched last in each collection, under the name by which page texts ask for it. */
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
