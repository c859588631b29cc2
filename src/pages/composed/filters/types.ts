import type { ElementText } from '#/uikit/elements/useElementText';

export interface FilterOption extends ElementText {
  filterKey?: string;
  value?: string;
  /** The API counts the value as selected. */
  isActive?: boolean;
  isVisible?: boolean;
}

export interface SortOption extends ElementText {
  field?: string;
  direction?: string;
  isActive?: boolean;
}
