import { lazySheet } from '../lazySheet';

export const LazyLiveActionSheet = lazySheet('LiveActionSheet');
