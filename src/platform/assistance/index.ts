import { useEffect, useState, useSyncExternalStore } from 'react';
import { AccessibilityInfo, Platform, Settings } from 'react-native';
import type {
  UseRecommendedTime,
  UseScreenReader,
  UseSwitchControl,
  WasPressedByKey,
} from './types';

export const useScreenReader: UseScreenReader = () => {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(
      isEnabled => isEnabled && setOn(true),
      () => {},
    );
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setOn);
    return () => subscription.remove();
  }, []);
  return isOn;
};

/** React Native doesn't report it, so the AppDelegate saves it (`withSwitchControl`). */
const SWITCH_CONTROL = 'isSwitchControlOn';
const isIos = Platform.OS === 'ios';

function watchSwitchControl(onChange: () => void): () => void {
  if (!isIos) return () => {};
  const id = Settings.watchKeys(SWITCH_CONTROL, onChange);
  return () => Settings.clearWatch(id);
}

export const useSwitchControl: UseSwitchControl = () =>
  useSyncExternalStore(watchSwitchControl, () => isIos && !!Settings.get(SWITCH_CONTROL));

export const useRecommendedTime: UseRecommendedTime = (milliseconds: number) => {
  const [longer, setLonger] = useState(0);
  useEffect(() => {
    AccessibilityInfo.getRecommendedTimeoutMillis(milliseconds).then(
      time => time > milliseconds && setLonger(time),
      () => {},
    );
  }, [milliseconds]);
  return Math.max(milliseconds, longer);
};

export const wasPressedByKey: WasPressedByKey = () => false;
