import { openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import type { OpenInAppBrowser } from './types';

export const openInAppBrowser: OpenInAppBrowser = async (url, toolbarColor) => {
  await openBrowserAsync(url, {
    controlsColor: '#FFFFFF',
    dismissButtonStyle: 'close',
    enableBarCollapsing: true,
    presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN,
    secondaryToolbarColor: toolbarColor,
    showInRecents: false,
    showTitle: true,
    toolbarColor,
  });
};
