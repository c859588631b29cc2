/*
 * Builds the guide as rows for content pages: the full guide, a now-and-next variant and a large
 * trial row. All of them turn channels into cards that share one period around the current time. A
 * card's programmes are generated only when the card is presented, so making a row stays cheap
 * however many channels it lists.
 */
import type { CatalogView } from '../content/CatalogView';
import type { Card, Row } from '../content/rows';
import { translate } from '../labels/translate';
import { categories } from './categories';
import { type Channel, channels, mainChannels } from './channels';
import { presentGuideChannel } from './presentChannel';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** A row fetches nothing beyond tomorrow, so it must not show more than a day. */
export const ROW_WINDOW = { maxProgrammeWindow: 1, maxProgrammeWindowSecs: DAY / 1000 };

/**
 * Starts two hours back, so programmes already under way or just finished are included. With the
 * default, a row at 12:00 covers 10:00 to 24:00.
 */
function getCards({ caller, catalogue, now }: CatalogView, list: Channel[], hours = 12): Card[] {
  const period = { from: now - 2 * HOUR, to: now + hours * HOUR };
  return list.map(channel => ({
    key: `EPG.${channel.id}`,
    present: () => presentGuideChannel(channel, caller, catalogue, period),
  }));
}

/**
 * With a player the row has no title and a single space as its name.
 */
export function getGuideRow(catalog: CatalogView, { hasPlayer = false } = {}): Row {
  return {
    exid: 'guide',
    type: 'EPG',
    title: hasPlayer ? undefined : { key: 'rowChannels' },
    name: hasPlayer ? ' ' : undefined,
    guide: {
      ...ROW_WINDOW,
      backgroundVideoState: hasPlayer ? 'ENABLED' : 'DISABLED',
      categories: categories.map(({ icon, id, title }) => ({
        categoryId: id,
        iconUrl: `${catalog.caller.origin}/icons/${icon}.png`,
        title: translate(catalog.caller.language, title),
      })),
    },
    cards: getCards(catalog, channels),
  };
}

/**
 * The overrides must follow the spread, or the guide's own values would win.
 */
export const getNowAndNextRow = (catalog: CatalogView): Row => ({
  ...getGuideRow(catalog),
  exid: 'now-next',
  type: 'EPG_NOW_NEXT',
  title: { key: 'rowNowAndNext' },
});

/** 300 channels over 48 hours in one response, for the benchmark. */
export function getTrialGuideRow(catalog: CatalogView): Row {
  // Sixty copies of the five main channels get ids 101 to 400: the second group starts at 100 + 5
  // + 1 = 106. The step of 5 keeps ids unique only while there are five main channels with ids 1
  // to 5. The ids also seed the schedules.
  const many = Array.from({ length: 60 }, (_, group) =>
    mainChannels.map(channel => ({ ...channel, id: 100 + group * 5 + channel.id, categoryId: 1 })),
  ).flat();
  return {
    exid: 'guide',
    type: 'EPG',
    title: { key: 'rowChannels' },
    guide: { maxProgrammeWindowSecs: (2 * DAY) / 1000 },
    cards: getCards(catalog, many, 48),
    pageSize: many.length,
  };
}
