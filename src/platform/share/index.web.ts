import type { ShareModule } from './types';

const isDismissal = (error: unknown) => error instanceof Error && error.name === 'AbortError';

export const share: ShareModule = {
  async shareLink(link) {
    if (typeof navigator.share !== 'function') {
      await navigator.clipboard.writeText(link);
      return 'copied';
    }
    try {
      await navigator.share({ url: link });
    } catch (error) {
      if (!isDismissal(error)) throw error;
    }
    return 'closed';
  },
};
