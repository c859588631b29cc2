export { LiteVideo as LazyLiteVideo } from './LiteVideo';
