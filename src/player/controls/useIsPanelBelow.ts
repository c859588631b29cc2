import { useWindowDimensions } from 'react-native';

/** Below this, the panel and the video would both be too narrow side by side. */
const MIN_WIDTH = 480;

/** Whether the side panel is below the video: in an upright window, or one shared with another app. */
export function useIsPanelBelow(): boolean {
  const { width, height } = useWindowDimensions();
  return width < Math.max(height, MIN_WIDTH);
}
