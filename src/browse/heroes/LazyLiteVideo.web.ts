import { lazyView } from '#/components/lazy/lazyView';

export const LazyLiteVideo = lazyView('LiteVideo');
