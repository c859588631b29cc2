export type BatchSdk = Pick<
  typeof import('@batch.com/react-native-plugin'),
  'Batch' | 'BatchEventAttributes' | 'BatchProfile'
>;
