import { useState } from 'react';
import { useLabels } from '#/labels/useLabels';

interface Results {
  isEmpty: boolean;
  emptyTitle: string;
  query?: string;
}

/** What a screen reader says about a list's results. */
export function useResultsAnnouncement({ isEmpty, emptyTitle, query = '' }: Results): string {
  const { resultsUpdatedAnnouncement } = useLabels(['resultsUpdatedAnnouncement'], {
    resultsUpdatedAnnouncement: { query },
  });
  const message = isEmpty ? emptyTitle : resultsUpdatedAnnouncement.value;
  const [last, setLast] = useState<{ query?: string; message?: string; text: string }>({
    text: '',
  });
  if (last.query !== query || last.message !== message) {
    // A live region only speaks when its text changes, so repeats alternate a trailing full stop.
    const suffix = isEmpty && !last.text.endsWith('.') ? '.' : '';
    setLast({ query, message, text: message + suffix });
  }
  return last.text;
}
