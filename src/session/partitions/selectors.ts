import type { RootState } from '#/base/store';
import type { Partition, PartitionChoices, PartitionsState } from './types';

/** The partition whose single choice selects the theme. */
const USER_PARTITION = 'clb';

const getState = (state: RootState): PartitionsState => state.partitions;
const getPartitions = (state: RootState): Partition[] => getState(state).data;
const getPartition = (state: RootState, name: string): Partition | undefined =>
  getPartitions(state).find(partition => partition.name === name);

/** The fallback applies when there is no user yet, or the user has made no choice. */
const getUserPartitions = (state: RootState, fallback?: PartitionChoices): string[] | undefined =>
  state.authentication.session.user?.rpd[USER_PARTITION] ?? fallback?.[USER_PARTITION];

/** The user's partition, if there is exactly one. */
export function getPartitionKey(state: RootState, fallback?: PartitionChoices): string | undefined {
  const choices = getUserPartitions(state, fallback);
  return choices?.length === 1 ? choices[0] : undefined;
}

export const PartitionsSelectors = {
  getState,
  getPartitions,
  getPartition,
  getUserPartitions,
  getPartitionKey,
  makeGetState: () => getState,
  makeGetPartitions: () => getPartitions,
  makeGetPartition: () => getPartition,
  makeGetUserPartitions: () => getUserPartitions,
  makeGetPartitionKey: () => getPartitionKey,
};
