import { Platform, StatusBar } from 'react-native';

export const statusBar = {
  setVisible(visible: boolean, animation: 'none' | 'fade' = 'none'): void {
    StatusBar.setHidden(!visible, animation);
  },
  setStyle(style: 'light' | 'dark'): void {
    StatusBar.setBarStyle(style === 'light' ? 'light-content' : 'dark-content');
  },
  /** Only Android's status bar has a background colour. */
  setBackgroundColor(color: string): void {
    if (Platform.OS === 'android') StatusBar.setBackgroundColor(color);
  },
};
