import type {
  UseRecommendedTime,
  UseScreenReader,
  UseSwitchControl,
  WasPressedByKey,
} from './types';

let isKeyPress = false;
document.addEventListener(
  'click',
  ({ detail }) => {
    // Counts the clicks of a pointer.
    isKeyPress = detail === 0;
  },
  { capture: true },
);

export const useScreenReader: UseScreenReader = () => false;

export const useSwitchControl: UseSwitchControl = () => false;

export const useRecommendedTime: UseRecommendedTime = milliseconds => milliseconds;

export const wasPressedByKey: WasPressedByKey = () => isKeyPress;
