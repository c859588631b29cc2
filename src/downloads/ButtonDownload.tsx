import type { StyleProp, ViewStyle } from 'react-native';
import type { ContentId } from '#/content/types';

export interface ButtonDownloadProps {
  id: ContentId;
  title?: string;
  /** Where the button is placed; tracked with each press. */
  trackingContext?: string;
  buttonType?: string;
  color?: string;
  containerSize?: number;
  iconSize?: number;
  hideWhenCompleted?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Called after every press. */
  onDefaultActionComplete?: () => void;
}

/** Downloads a video. Renders nothing, as no platform in this build supports downloads yet. */
export function ButtonDownload(_props: ButtonDownloadProps) {
  return null;
}
