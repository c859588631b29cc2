export type AdjustSdk = Pick<
  typeof import('react-native-adjust'),
  'Adjust' | 'AdjustConfig' | 'AdjustEvent'
>;
