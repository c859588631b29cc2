export type AmplitudeSdk = Pick<
  typeof import('@amplitude/analytics-react-native'),
  'Identify' | 'identify' | 'init' | 'reset' | 'setOptOut' | 'setUserId' | 'track'
>;
