import type { ImageSource } from '#/platform/image/types';

/** Screen props. All but `componentId` are set only for tabs. */
export interface TabScreenProps {
  componentId: string;
  isBottomTab?: boolean;
  tabIndex?: number;
  /** The tab's title, which is also its icon name. */
  tabIconName?: string;
  tabIcon?: ImageSource;
}
