import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';

/** Prevents the partition picker from showing again on the next launch. */
export function setSeenPartitionSelect(): void {
  if (!SupportedFeatures.static.enablePartitions) return;
  DependencyManager.getInstance()
    ?.storageService.set(StorageKeys.SEEN_PARTITION_SELECT, 'true')
    .catch(payload => LoggerService.logError({ message: 'setSeenPartitionSelect', payload }));
}
