import { weakMapMemoize } from 'reselect';
import { getTime } from '#/labels/dates/appDates';

/** Cached by language, because thousands of programmes share a few hundred times. */
export const formatTime = weakMapMemoize((_language: string, time: number) => getTime(time));
