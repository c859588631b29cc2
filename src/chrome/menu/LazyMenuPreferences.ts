export { MenuPreferences as LazyMenuPreferences } from './MenuPreferences';
