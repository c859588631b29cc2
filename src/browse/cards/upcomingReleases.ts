import { type ComputedRelease, getContentUpcomingReleaseTag } from '#/content/releases';
import type { ContentItem } from '#/content/types';
import { ComputedReleaseStates } from '#/content/vocabulary';
import type { LabelTokens } from '#/labels/getFormattedLabel';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { sanitizeObject } from '#/lib/sanitizeObject';

/** Its own releases, even when it has none, else those of what comes first. */
export function getComputedReleaseForContent(
  item?: Pick<ContentItem, 'computedReleases' | 'upcomingReleases'> | null,
): ComputedRelease[] {
  return item?.computedReleases ?? item?.upcomingReleases?.[0]?.computedReleases ?? [];
}

/** The text of the badge that announces a release; nothing when there is none to speak of. */
export function getUpcomingReleaseTag(releases?: ComputedRelease[] | null): string | undefined {
  const tag = getContentUpcomingReleaseTag(releases);
  if (!tag?.label) {
    const isNew = releases?.some(
      release => release?.computedState === ComputedReleaseStates.RECENT,
    );
    return isNew ? getLabel(`releaseState_${ComputedReleaseStates.RECENT}`) : undefined;
  }
  if (tag.label === LABELS.premiereBadgeTitle) return getLabel(tag.label).toLocaleUpperCase();
  // What isn't known stays in the text as it is written there.
  return getLabel(tag.label, sanitizeObject(tag.payload) as LabelTokens);
}
