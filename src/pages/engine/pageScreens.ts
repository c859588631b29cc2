import { ViewType } from '#/content/pageVocabulary';

/** The props that identify a page screen's type. */
interface PageScreenProps {
  type?: string;
  /** A page that the screen fetched itself. */
  page?: unknown;
}

export const isCMSGridScreen = ({ type }: PageScreenProps): boolean => type === ViewType.GRID;

export const isCMSScheduleScreen = ({ type, page }: PageScreenProps): boolean =>
  Boolean(page) && type === ViewType.SCHEDULE;
