import { ElementType } from '#/uikit/elements/vocabulary';
import { ComposedButton } from '../composed/buttons/ComposedButton';
import { ComposedButtonList } from '../composed/buttons/ComposedButtonList';
import { ComposedDateSlider } from '../composed/ComposedDateSlider';
import { ComposedIcon } from '../composed/ComposedIcon';
import { ComposedImage } from '../composed/ComposedImage';
import { ComposedImageOverlay } from '../composed/ComposedImageOverlay';
import { ComposedProgressBar } from '../composed/ComposedProgressBar';
import { ComposedSearch } from '../composed/ComposedSearch';
import { ComposedSeasonSelector } from '../composed/ComposedSeasonSelector';
import { ComposedTabs } from '../composed/ComposedTabs';
import { ComposedTextBlock } from '../composed/ComposedTextBlock';
import { ComposedCardList } from '../composed/cardLists/ComposedCardList';
import { ComposedFilter } from '../composed/filters/ComposedFilter';
import { ComposedSortList } from '../composed/filters/ComposedSortList';
import { MappedFilterList } from '../composed/filters/MappedFilterList';
import { GroupList } from '../composed/GroupList';
import { MappedHero } from '../composed/heroes/MappedHero';
import { ComposedReviewCard } from '../composed/reviews/ComposedReviewCard';
import { ComposedReviewForm } from '../composed/reviews/ComposedReviewForm';
import { withElementBoundary } from '../engine/ElementBoundary';
import type { PageManager } from '../engine/PageManager';
import type { ElementComponent, PageLayout } from '../engine/types';
import { ComposedLayout } from '../engine/vocabulary';
import { GridLayout } from './GridLayout';
import { ListWithHeader } from './ListWithHeader';
import { Schedule } from './Schedule';
import { Search } from './Search';

const LAYOUTS: PageLayout[] = [
  { name: ComposedLayout.GRID, component: GridLayout, zones: ['A'] },
  { name: ComposedLayout.LIST_WITH_HEADER, component: ListWithHeader, zones: ['list', 'header'] },
  { name: ComposedLayout.SINGLE_COLUMN, component: ListWithHeader, zones: ['A'] },
  { name: ComposedLayout.SEARCH, component: Search, zones: ['A'] },
  { name: ComposedLayout.SCHEDULE, component: Schedule, zones: ['header', 'content'] },
];

/** The app's replacements for the UI kit's components. */
const OVERRIDES: Record<string, ElementComponent> = {
  [ElementType.BUTTON]: ComposedButton,
  [ElementType.BUTTON_LIST]: ComposedButtonList,
  [ElementType.CARD_LIST]: ComposedCardList,
  dateSlider: ComposedDateSlider,
  [ElementType.FILTER]: ComposedFilter,
  [ElementType.FILTER_LIST]: MappedFilterList,
  [ElementType.GROUP_LIST]: GroupList,
  [ElementType.HERO]: MappedHero,
  [ElementType.ICON]: ComposedIcon,
  [ElementType.IMAGE]: ComposedImage,
  [ElementType.IMAGE_OVERLAY]: ComposedImageOverlay,
  [ElementType.PROGRESS_BAR]: ComposedProgressBar,
  [ElementType.REVIEW_CARD]: ComposedReviewCard,
  [ElementType.REVIEW_FORM]: ComposedReviewForm,
  [ElementType.SEARCH]: ComposedSearch,
  [ElementType.SERIES]: ComposedSeasonSelector,
  [ElementType.SORT_LIST]: ComposedSortList,
  [ElementType.TABS]: ComposedTabs,
  textblock: ComposedTextBlock,
};

export const CMSLayout = {
  /** Registers the app's layouts and components, each component inside an error boundary. */
  register(pageManager: PageManager): void {
    for (const layout of LAYOUTS) pageManager.registerLayout(layout);
    for (const [type, component] of Object.entries({ ...pageManager.components, ...OVERRIDES })) {
      pageManager.setComponent(type, withElementBoundary(component));
    }
  },
};
