import { ViewType } from '#/content/pageVocabulary';

/** The inputs of a page screen that tell its kind. */
interface PageScreenInputs {
  type?: string;
  /** A page that the screen fetched by itself. */
  page?: unknown;
}

export const isCMSGridScreen = ({ type }: PageScreenInputs): boolean => type === ViewType.GRID;

export const isCMSScheduleScreen = ({ type, page }: PageScreenInputs): boolean =>
  Boolean(page) && type === ViewType.SCHEDULE;
