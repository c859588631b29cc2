import type { StyleProp, ViewStyle } from 'react-native';
import type { ContentId } from '#/content/types';

export interface ButtonDownloadProps {
  id: ContentId;
  title?: string;
  /** Where it stands; reported with each press. */
  trackingContext?: string;
  buttonType?: string;
  color?: string;
  containerSize?: number;
  iconSize?: number;
  hideWhenCompleted?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Follows every press. */
  onDefaultActionComplete?: () => void;
}

/** Puts a video on the device. No phone that this build runs on keeps videos yet: it draws nothing. */
export function ButtonDownload(_props: ButtonDownloadProps) {
  return null;
}
