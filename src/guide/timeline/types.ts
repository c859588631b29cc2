import type { ContentId } from '#/content/types';

/** A programme in a grid. */
export interface EPGGridItem {
  id: ContentId;
  /** The channel id. */
  sectionId: ContentId;
  /** Seconds. */
  start: number;
  end: number;
  title?: string;
  description?: string;
  thumbnailUrl?: string;
  rating?: string;
  vodId?: ContentId;
  live?: boolean;
  placeholder: boolean;
}

/** A channel in a grid. */
export interface EPGGridSection {
  id: ContentId;
  name?: string;
  eventId?: ContentId;
  categoryId?: ContentId;
  imageUrl?: string;
  isFavourite: boolean;
  isLocked: boolean;
  /** The end of its last programme, in seconds. */
  end: number;
  readonly items: EPGGridItem[];
}

export interface EPGGridCategory {
  id: ContentId;
  title?: string;
}

export interface EPGGridConfig {
  /** The height of the bars that cover the top of the screen. */
  stickyTimeBarOffset: number;
  showBackToNow: boolean;
  showContentRating: boolean;
  showPlayIcon: boolean;
  /** Dims the programmes that have ended. */
  isCellDimmingEnabled: boolean;
  language: string;
  theme: {
    /** 0 hides the day selector. */
    datePickerHeight: number;
    fonts: { primaryFontName?: string; secondaryFontName?: string; tertiaryFontName?: string };
    colors: { background: string; primary: string; liveNow: string };
  };
}

/** In milliseconds. */
export interface Period {
  from: number;
  to: number;
}
