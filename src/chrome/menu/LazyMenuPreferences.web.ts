import { lazyView } from '#/components/lazy/lazyView';

export const LazyMenuPreferences = lazyView('MenuPreferences');
