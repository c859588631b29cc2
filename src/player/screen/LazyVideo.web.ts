import { lazyView } from '#/components/lazy/lazyView';

export const LazyVideo = lazyView('Video');
