export { EPGPlayer as LazyEPGPlayer } from './EPGPlayer';
