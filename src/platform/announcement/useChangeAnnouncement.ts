import { useState } from 'react';
import { useAnnouncement } from './index';

/** Announces a text on phones whenever it changes, but not the one that the screen opens with. */
export function useChangeAnnouncement(text: string): void {
  const [first] = useState(text);
  const [hasChanged, setHasChanged] = useState(false);
  if (!hasChanged && text !== first) setHasChanged(true);
  useAnnouncement(hasChanged ? text : '');
}
