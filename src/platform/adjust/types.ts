export type AdjustSdk = Pick<
  typeof import('react-native-adjust'),
  'Adjust' | 'AdjustConfig' | 'AdjustEvent'
>;

export type LoadAdjust = () => Promise<AdjustSdk | undefined>;
