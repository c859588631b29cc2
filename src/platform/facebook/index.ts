import type { LoadFacebook } from './types';

export const loadFacebook: LoadFacebook = async () => {
  const { AccessToken, AppEventsLogger, LoginManager, Settings } = await import(
    'react-native-fbsdk-next'
  );
  // Automatic initialization is off in the native projects.
  Settings.initializeSDK();
  return {
    LoginManager,
    AccessToken,
    AppEventsLogger: {
      logEvent: (name, parameters = {}) => AppEventsLogger.logEvent(name, parameters),
      setUserID: id => AppEventsLogger.setUserID(id),
    },
  };
};
