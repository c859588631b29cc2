import { lazyView } from '#/components/lazy/lazyView';

export const LazyEPGPlayer = lazyView('EPGPlayer');
