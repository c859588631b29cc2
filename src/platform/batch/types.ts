export type BatchSdk = Pick<
  typeof import('@batch.com/react-native-plugin'),
  'Batch' | 'BatchEventAttributes' | 'BatchProfile'
>;

export type BatchEditor = ReturnType<BatchSdk['BatchProfile']['editor']>;
export type BatchEmailSubscriptionState = Parameters<
  BatchEditor['setEmailMarketingSubscription']
>[0];
export type BatchLocation = Parameters<BatchSdk['BatchProfile']['trackLocation']>[0];

export type LoadBatch = () => Promise<BatchSdk | undefined>;
