export { Video as LazyVideo } from './Video';
