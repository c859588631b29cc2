import { type ComputedRelease, getContentUpcomingReleaseTag } from '#/content/releases';
import type { ContentItem } from '#/content/types';
import { ComputedReleaseStates } from '#/content/vocabulary';
import type { LabelTokens } from '#/labels/getFormattedLabel';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { sanitizeObject } from '#/lib/sanitizeObject';

/** Returns the item's own releases, even if empty, or else those of its first upcoming release. */
export function getComputedReleaseForContent(
  item?: Pick<ContentItem, 'computedReleases' | 'upcomingReleases'> | null,
): ComputedRelease[] {
  return item?.computedReleases ?? item?.upcomingReleases?.[0]?.computedReleases ?? [];
}

/** Returns the text of the release badge, or undefined if there is nothing to announce. */
export function getUpcomingReleaseTag(releases?: ComputedRelease[] | null): string | undefined {
  const tag = getContentUpcomingReleaseTag(releases);
  if (!tag?.label) {
    const isNew = releases?.some(
      release => release?.computedState === ComputedReleaseStates.RECENT,
    );
    return isNew ? getLabel(`releaseState_${ComputedReleaseStates.RECENT}`) : undefined;
  }
  if (tag.label === LABELS.premiereBadgeTitle) return uppercase(getLabel(tag.label));
  // Placeholders without a value stay in the label unchanged.
  return getLabel(tag.label, sanitizeObject(tag.payload) as LabelTokens);
}
