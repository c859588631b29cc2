/**
 * Limits icon names to six, so a misspelt one fails to compile.
 */
export type IconName = 'home' | 'live' | 'schedule' | 'watch' | 'news' | 'series';
