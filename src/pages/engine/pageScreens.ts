import { ViewType } from '#/content/pageVocabulary';

/** The props that identify a page screen's type. */
interface PageScreenInputs {
  type?: string;
  /** A page that the screen fetched itself. */
  page?: unknown;
}

export const isCMSGridScreen = ({ type }: PageScreenInputs): boolean => type === ViewType.GRID;

export const isCMSScheduleScreen = ({ type, page }: PageScreenInputs): boolean =>
  Boolean(page) && type === ViewType.SCHEDULE;
