import { unbuilt } from '#/app/unbuilt';

export const StoreListeners = {
  premiereVodStateChange(): void {
    unbuilt('premiereVodStateChange');
  },
};
