import type { ReactElement, ReactNode } from 'react';
import type { Role, StyleProp, ViewStyle } from 'react-native';
import { unbuilt } from '#/app/unbuilt';
import type { ContentId } from '#/content/types';

export interface DetailedCardProps {
  id: ContentId;
  type?: string;
  title?: string;
  subtitle?: string;
  description?: string;
  thumbnailUrl?: string;
  accessLevel?: string;
  showPlayIcon?: boolean;
  /** Seconds, like the progress. */
  duration?: number;
  watchProgress?: number;
  footerInfo?: string;
  upcomingReleaseTag?: string;
  onPress?: () => void;
  /** Can be swiped away. */
  onDelete?: (id: ContentId, type?: string) => void;
  /** The place in the list. */
  index?: number;
  /** Under this key the device remembers that it has shown how to swipe. */
  bounceOnMountGuideKey?: string;
  isDownloadable?: boolean;
  isDownloadItem?: boolean;
  /** Stands for several, which it opens. */
  isGroupHeader?: boolean;
  /** Several are being chosen, of which this may be one. */
  isSelectionMode?: boolean;
  isSelected?: boolean;
  /** Spoken before everything else, and after the length. */
  accessibilityLabelPrefix?: string;
  additionalInfoAccessibilityLabel?: string;
  /** Stands under the badges. */
  additionalInfoElements?: ReactNode;
  cardAccessibilityRole?: Role;
  containerStyle?: StyleProp<ViewStyle>;
}

export function DetailedCard(_props: DetailedCardProps): ReactElement {
  return unbuilt('DetailedCard');
}
