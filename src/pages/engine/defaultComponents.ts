import { MappedButton } from '#/uikit/buttons/MappedButton';
import { MappedButtonList } from '#/uikit/buttons/MappedButtonList';
import { MappedCard } from '#/uikit/cards/MappedCard';
import { MappedCardList } from '#/uikit/cards/MappedCardList';
import { MappedCountdown } from '#/uikit/countdown/MappedCountdown';
import { MappedDateSlider } from '#/uikit/dates/MappedDateSlider';
import { ElementType } from '#/uikit/elements/vocabulary';
import { MappedHeader } from '#/uikit/headers/MappedHeader';
import { MappedSectionHeader } from '#/uikit/headers/MappedSectionHeader';
import { MappedHero } from '#/uikit/hero/page/MappedHero';
import { MappedIcon } from '#/uikit/icons/MappedIcon';
import { MappedImage } from '#/uikit/images/MappedImage';
import { MappedImageBackground } from '#/uikit/images/MappedImageBackground';
import { MappedImageOverlay } from '#/uikit/images/MappedImageOverlay';
import { MappedGridBlock } from '#/uikit/layout/MappedGridBlock';
import { MappedGroupList } from '#/uikit/layout/MappedGroupList';
import { MappedFilter } from '#/uikit/panels/MappedFilter';
import { MappedFilters } from '#/uikit/panels/MappedFilters';
import { MappedSortList } from '#/uikit/panels/MappedSortList';
import { MappedLiveIndicator } from '#/uikit/progress/MappedLiveIndicator';
import { MappedProgressBar } from '#/uikit/progress/MappedProgressBar';
import { MappedRating } from '#/uikit/rating/MappedRating';
import { MappedReviewCard } from '#/uikit/reviews/MappedReviewCard';
import { MappedReviewForm } from '#/uikit/reviews/MappedReviewForm';
import { MappedSearch } from '#/uikit/search/MappedSearch';
import { MappedTabs } from '#/uikit/tabs/MappedTabs';
import { MappedTag } from '#/uikit/tags/MappedTag';
import { MappedTagList } from '#/uikit/tags/MappedTagList';
import { MappedCollapsableText } from '#/uikit/text/collapsable/MappedCollapsableText';
import { MappedTextBlock } from '#/uikit/text/MappedTextBlock';
import type { ElementComponent } from './types';

/** The UI kit adapter for each element type; types without one aren't rendered. */
export const DEFAULT_COMPONENTS: Readonly<Record<string, ElementComponent>> = {
  /** Rows are rendered by their parent lists. */
  [ElementType.BUCKET]: () => null,
  [ElementType.BUTTON]: MappedButton,
  [ElementType.BUTTON_LIST]: MappedButtonList,
  [ElementType.CARD]: MappedCard,
  [ElementType.CARD_LIST]: MappedCardList,
  [ElementType.COUNTDOWN]: MappedCountdown,
  [ElementType.FILTER]: MappedFilter,
  [ElementType.FILTER_LIST]: MappedFilters,
  [ElementType.GRID_BLOCK]: MappedGridBlock,
  [ElementType.GROUP_LIST]: MappedGroupList,
  [ElementType.HEADER]: MappedHeader,
  [ElementType.HERO]: MappedHero,
  [ElementType.ICON]: MappedIcon,
  [ElementType.IMAGE]: MappedImage,
  [ElementType.IMAGE_BACKGROUND]: MappedImageBackground,
  [ElementType.IMAGE_OVERLAY]: MappedImageOverlay,
  [ElementType.LIVE_INDICATOR]: MappedLiveIndicator,
  [ElementType.PROGRESS_BAR]: MappedProgressBar,
  [ElementType.RATING]: MappedRating,
  [ElementType.REVIEW_CARD]: MappedReviewCard,
  [ElementType.REVIEW_FORM]: MappedReviewForm,
  [ElementType.SEARCH]: MappedSearch,
  [ElementType.SECTION_HEADER]: MappedSectionHeader,
  [ElementType.SERIES]: MappedTabs,
  [ElementType.SORT_LIST]: MappedSortList,
  [ElementType.TABS]: MappedTabs,
  [ElementType.TAG]: MappedTag,
  [ElementType.TAG_LIST]: MappedTagList,
  [ElementType.TEXT_BLOCK]: MappedTextBlock,
  collapsableText: MappedCollapsableText,
  dateSlider: MappedDateSlider,
  textblock: MappedTextBlock,
};
