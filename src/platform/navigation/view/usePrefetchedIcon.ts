import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { afterFirstScreen } from '#/platform/idle/firstScreen';
import type { TabIcon } from '../types';

/** Prefetches a remote icon, so that selecting a tab doesn't flicker. Undefined if that fails. */
export function usePrefetchedIcon(icon: TabIcon | undefined): TabIcon | undefined {
  const uri = icon?.uri;
  const [failedUri, setFailedUri] = useState<string>();
  useEffect(() => {
    if (!uri?.startsWith('http')) return;
    afterFirstScreen()
      .then(() => Image.prefetch(uri))
      .catch(() => setFailedUri(uri));
  }, [uri]);
  return uri === failedUri ? undefined : icon;
}
