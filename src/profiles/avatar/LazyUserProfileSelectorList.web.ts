import { lazyView } from '#/components/lazy/lazyView';

export const LazyUserProfileSelectorList = lazyView('UserProfileSelectorList');
