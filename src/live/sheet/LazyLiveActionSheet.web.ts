import { lazySheet } from '#/components/sheets/lazySheet';

export const LazyLiveActionSheet = lazySheet('LiveActionSheet');
