export { LiveActionSheet as LazyLiveActionSheet } from './LiveActionSheet';
