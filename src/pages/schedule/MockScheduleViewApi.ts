import type { CMSElement } from '#/uikit/elements/types';
import type { ScheduleClient, ScheduleParams } from './ScheduleViewApi';

const MONTHS = ['2024-02', '2024-03', '2024-04'];
const SCHEDULE_URL = 'https://{{environment}}.service.example/api/v1/view/schedule';
const QUERY = '?{{#facetsRequested}}facet={{.}}&{{/facetsRequested}}lastSeen={{lastSeen}}';

const element = ($type: string, attributes: Record<string, unknown>): CMSElement => ({
  $type,
  attributes,
});
const text = (value: string, format?: string) => element('textBlock', { text: value, format });
const startOf = (month?: string) => (month ? `${month}-01T00:00:00` : '');

const arrow = (month?: string) =>
  element('button', {
    type: 'icon-primary',
    action: { type: 'FETCH_VIEW', data: { from: startOf(month) } },
  });

const nextPage = (type: string, path: string) => ({
  actions: { next: { type, data: { text: 'More', url: `${SCHEDULE_URL}${path}${QUERY}` } } },
});

const card = (id: string) =>
  element('card', {
    type: 'vertical',
    content: [text('Main event')],
    action: { type: 'route', data: { type: 'VOD', title: 'Main event', id } },
  });

const day = (date: string) => [
  text(date, 'date'),
  element('cardList', {
    id: date,
    type: 'horizontal',
    cards: [1, 2, 3].map(number => card(`VOD#${date}-${number}`)),
    paging: { lastSeen: '3', moreDataAvailable: true },
    ...nextPage('GROUP_CARDLIST_PAGE_NEXT', '/{{id}}'),
  }),
];

const PAGES = MONTHS.map((month, index) => ({
  elements: [
    {
      ...element('dateSlider', {
        back: arrow(MONTHS[index - 1]),
        text: text(startOf(month), 'short-month'),
        forward: arrow(MONTHS[index + 1]),
      }),
      $zone: 'header',
    },
    {
      ...element('groupList', {
        groups: [`${month}-01`, `${month}-02`].flatMap(day),
        paging: { lastSeen: `${month}-02`, moreDataAvailable: true },
        ...nextPage('GROUP_PAGE_NEXT', ''),
      }),
      $zone: 'content',
    },
  ],
}));

export const MOCK_PAGE = PAGES[1];

/** A schedule client with three built-in months, for tests. */
export class MockScheduleViewApi implements ScheduleClient {
  timezone = 'Z';

  async fetchSchedule({ from }: ScheduleParams = {}): Promise<unknown> {
    return PAGES[MONTHS.findIndex(month => startOf(month) === from)] ?? MOCK_PAGE;
  }

  async fetchScheduleRow(): Promise<unknown> {
    return MOCK_PAGE;
  }
}
