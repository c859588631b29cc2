import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import type { TabIcon } from '../types';

/** Leaves the connection to the first screen's content, in milliseconds. */
const DELAY = 1000;

/** Prefetches a remote icon, so that selecting a tab doesn't flicker. Undefined if that fails. */
export function usePrefetchedIcon(icon: TabIcon | undefined): TabIcon | undefined {
  const uri = icon?.uri;
  const [failedUri, setFailedUri] = useState<string>();
  useEffect(() => {
    if (!uri?.startsWith('http')) return undefined;
    const timer = setTimeout(() => Image.prefetch(uri).catch(() => setFailedUri(uri)), DELAY);
    return () => clearTimeout(timer);
  }, [uri]);
  return uri === failedUri ? undefined : icon;
}
