import type { ContentId, ContentItem, GuideCategory } from '#/content/types';
import { EPG_CATEGORY_SEPARATOR, EPG_CHANNEL_HEIGHT } from '#/guide/guideSizes';

/** Padding above the guide's first channel. */
const TOP = 15;

interface CategoryScroll {
  /** True until the first channel of the next category is loaded. */
  isIncomplete: boolean;
  /** Offset of the category's first channel; undefined if it has none. */
  offset?: number;
}

const isSame = (one?: ContentId, other?: ContentId) =>
  one !== undefined && String(one) === String(other);

/** Computes the scroll offset of a guide category in a vertical list of channels. */
export function findCategoryScroll(
  categories: readonly GuideCategory[],
  channels: readonly ContentItem[],
  categoryId: ContentId,
): CategoryScroll {
  const position = categories.findIndex(category => isSame(category.categoryId, categoryId));
  const next = categories[position + 1]?.categoryId;
  const startOfNext = channels.findIndex(channel => isSame(channel.categoryId, next));
  const before = startOfNext < 0 ? channels : channels.slice(0, startOfNext);
  const reached = categories
    .slice(0, position + 1)
    .filter(category => before.some(channel => isSame(channel.categoryId, category.categoryId)));
  const first = channels.findIndex(channel => isSame(channel.categoryId, categoryId));
  return {
    isIncomplete: startOfNext < 0,
    offset:
      first < 0
        ? undefined
        : (reached.length - 1) * EPG_CATEGORY_SEPARATOR + first * EPG_CHANNEL_HEIGHT + TOP,
  };
}
