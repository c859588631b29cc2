/** What the whole app needs of a phone, beyond the unit tests' mocks in jest.setup.ts. */
import type { ReactElement } from 'react';

type Gesture = { shouldUseReanimated: boolean; handlers: object };

// Node has these and the types allow them, but Hermes lacks them.
const NOT_IN_HERMES: [owner: object, names: string[]][] = [
  [Array.prototype, ['toSorted']],
  [Array, ['fromAsync']],
  [Object, ['groupBy']],
  [Map, ['groupBy']],
  [Promise, ['withResolvers']],
  [Intl, ['Locale', 'PluralRules', 'RelativeTimeFormat']],
];
for (const [owner, names] of NOT_IN_HERMES) {
  for (const name of names) Reflect.deleteProperty(owner, name);
}

// Set before React's renderer loads, which then reports its commits here.
Object.assign(globalThis, {
  __REACT_DEVTOOLS_GLOBAL_HOOK__: {
    supportsFiber: true,
    inject() {},
    onCommitFiberRoot() {
      require('./phone').phone.changeCount += 1;
    },
  },
});

jest.mock('expo-application', () => ({
  applicationId: 'com.qor.vantor',
  applicationName: 'Vantor',
  nativeApplicationVersion: '13.0.0',
  nativeBuildVersion: '1300',
  getAndroidId: () => 'a1b2c3d4e5f60718',
  getIosIdForVendorAsync: async () => '0f8fad5b-d9cb-469f-a165-70867728950e',
}));

jest.mock('expo-secure-store', () => {
  // Kept in the async storage mock, so that clearing it resets the whole device.
  const storage = require('@react-native-async-storage/async-storage');
  return {
    getItemAsync: (key: string) => storage.getItem(`secure:${key}`),
    setItemAsync: (key: string, value: string) => storage.setItem(`secure:${key}`, value),
    deleteItemAsync: (key: string) => storage.removeItem(`secure:${key}`),
  };
});

jest.mock('#/platform/files', () => {
  const contents = new Map<string, string>();
  const files: typeof import('#/platform/files').files = {
    ...jest.requireActual('#/platform/files').files,
    exists: async path => contents.has(path),
    read: async path => contents.get(path) ?? Promise.reject(new Error(`No file ${path}`)),
    write: async (path, text) => void contents.set(path, text),
    remove: async path => void contents.delete(path),
    makeFolder: async () => {},
    download: async (url, path) => {
      const response = await fetch(url);
      contents.set(path, await response.text());
      return response.status;
    },
  };
  return { files };
});

jest.mock('#/platform/downloads/fileStore', () => ({
  fileStore: require('#/testing/createMemoryFileStore').createMemoryFileStore(),
}));

jest.mock('react-native-background-actions', () => ({
  __esModule: true,
  default: { start: async (task: () => void) => task(), stop() {}, updateNotification() {} },
}));

const expoDevice = jest.requireMock('expo-device');
Object.defineProperty(expoDevice, 'deviceType', {
  get() {
    const { isTablet } = require('./phone').phone.device;
    return expoDevice.DeviceType[isTablet ? 'TABLET' : 'PHONE'];
  },
});

jest.mock('expo-calendar', () => ({
  getCalendarPermissions: async () => ({ granted: true }),
  requestCalendarPermissions: async () => ({ granted: true }),
}));
jest.mock('expo-calendar/legacy', () => ({ createEventInCalendarAsync: async () => ({}) }));
jest.mock('expo-navigation-bar', () => ({
  NavigationBar: {
    setHidden(isHidden: boolean) {
      require('./phone').phone.isNavigationBarHidden = isHidden;
    },
  },
}));
jest.mock('react-native/Libraries/Components/StatusBar/StatusBar', () => {
  const { phone } = require('./phone');
  const StatusBar = {
    setHidden(isHidden: boolean) {
      phone.isStatusBarHidden = isHidden;
    },
    setBarStyle() {},
  };
  return { __esModule: true, default: StatusBar };
});

jest.mock('expo-tracking-transparency', () => ({
  getAdvertisingId: () => null,
  getTrackingPermissionsAsync: async () => ({ status: 'denied' }),
  requestTrackingPermissionsAsync: async () => ({ status: 'denied' }),
}));

jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: 'DateTimePicker',
  DateTimePickerAndroid: { open() {} },
}));

jest.mock('expo-image', () => {
  const { createElement } = require('react');
  const { nodeRealm } = require('./nodeRealm');
  const Image = (props: object) => createElement('ExpoImage', props);
  Image.loadAsync = async (source: string) => {
    const { width = 320, height = 180 } = (await nodeRealm.images.load(source)) ?? {};
    return { width, height, release() {} };
  };
  Image.prefetch = async () => true;
  return { Image };
});

jest.mock('react-native-safe-area-context', () => {
  const { getInitialWindow } = require('./phone');
  return {
    ...jest.requireActual('react-native-safe-area-context'),
    __esModule: true,
    get initialWindowMetrics() {
      return getInitialWindow();
    },
  };
});

jest.mock('expo-screen-orientation', () => {
  const { phone } = require('./phone');
  const actual = jest.requireActual('expo-screen-orientation');
  const { Orientation, OrientationLock } = actual;
  const { LANDSCAPE, LANDSCAPE_LEFT, LANDSCAPE_RIGHT } = OrientationLock;
  return {
    ...actual,
    getOrientationAsync: async () =>
      phone.isLandscape ? Orientation.LANDSCAPE_LEFT : Orientation.PORTRAIT_UP,
    lockAsync: async (lock: number) => {
      phone.isLandscape = [LANDSCAPE, LANDSCAPE_LEFT, LANDSCAPE_RIGHT].includes(lock);
    },
    unlockAsync: async () => {
      phone.isLandscape = phone.device.isHeldSideways;
    },
    addOrientationChangeListener: () => ({ remove() {} }),
  };
});

jest.mock('react-native/Libraries/Settings/NativeSettingsManager', () => ({
  __esModule: true,
  default: { getConstants: () => ({ settings: {} }) },
}));

jest.mock('react-native/Libraries/ReactNative/NativeI18nManager', () => {
  const { isArabic } = require('./phone').phone.device;
  return {
    __esModule: true,
    default: {
      allowRTL() {},
      forceRTL() {},
      swapLeftAndRightInRTL() {},
      getConstants: () => ({ isRTL: isArabic, doLeftAndRightSwapInRTL: true }),
    },
  };
});

jest.mock('react-native-webview', () => {
  const { Component, createElement } = require('react');
  class WebView extends Component {
    injectJavaScript() {}
    postMessage() {}
    reload() {}
    render() {
      return createElement('WebView', this.props);
    }
  }
  return { __esModule: true, default: WebView, WebView };
});

jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  VideoAirPlayButton: 'VideoAirPlayButton',
  createVideoPlayer: (source: unknown) =>
    new (require('./MockVideoPlayer').MockVideoPlayer)(source),
  isPictureInPictureSupported: () => true,
}));

jest.mock('#/platform/liveMessages', () => require('./mockLiveMessages'));

jest.mock('#/platform/errorReporting', () => ({
  errorReporting: {
    start: async () => {},
    setTags() {},
    setUser() {},
    addBreadcrumb() {},
    clearBreadcrumbs() {},
    capture({ severity, message, extra }: { severity: string; message: string; extra: unknown }) {
      if (severity !== 'error') return;
      const details = require('node:util').inspect(extra, { depth: 3, maxStringLength: 1200 });
      require('./problems').problems.add(`The app logged an error: ${message}\n${details}`);
    },
  },
}));

jest.mock('react-native-reanimated', () => require('./mockReanimated').reanimated);

jest.mock('react-native-gesture-handler', () => {
  const { cloneElement } = require('react');
  const { checkWorklet } = require('./checkWorklet');
  return {
    ...jest.requireActual('react-native-gesture-handler'),
    __esModule: true,
    GestureDetector(props: { gesture: { toGestureArray(): Gesture[] }; children: ReactElement }) {
      for (const { shouldUseReanimated, handlers } of props.gesture.toGestureArray()) {
        if (shouldUseReanimated) Object.values(handlers).forEach(checkWorklet);
      }
      return cloneElement(props.children, { collapsable: false });
    },
  };
});
