import type { ImageSource } from '#/platform/image/types';

/** What a screen is given; all but the first only as a tab. */
export interface TabScreenProps {
  componentId: string;
  isBottomTab?: boolean;
  tabIndex?: number;
  /** The tab's title, which also names its icon. */
  tabIconName?: string;
  tabIcon?: ImageSource;
}
