import { LiveEventActions } from '#/flows/liveEvent/actions';
import { liveEventReducer } from '#/flows/liveEvent/reducer';
import { onEPGMessageReceived, onLiveMessageReceived } from './handlers';

describe('an event that goes live', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const start = { id: 7, live: true };
  const end = { id: 7, live: false };

  test('is added after 10 s, based on what is watched by then, and removed immediately when it ends', () => {
    const dispatch = jest.fn();
    let watched = 1;
    onLiveMessageReceived({ message: start }, dispatch, id => id === watched);
    jest.advanceTimersByTime(9999);
    watched = 7;
    jest.advanceTimersByTime(1);
    onLiveMessageReceived({ message: end }, dispatch);
    jest.advanceTimersByTime(0);
    expect(dispatch.mock.calls.flat()).toEqual([
      LiveEventActions.addEvent({ content: start, shouldUpdateContent: true }),
      LiveEventActions.removeEvent({ content: end, shouldUpdateContent: false }),
    ]);
  });

  test('is neither listed nor counted if it ends within those 10 s', () => {
    const before = liveEventReducer(undefined, LiveEventActions.setCount(3));
    const dispatch = jest.fn();
    onLiveMessageReceived({ message: start }, dispatch, () => true);
    jest.advanceTimersByTime(5000);
    onLiveMessageReceived({ message: end }, dispatch, () => true);
    jest.runAllTimers();
    expect(dispatch.mock.calls.flat().reduce(liveEventReducer, before)).toEqual(before);
  });

  test.each([null, undefined, 'text', 5])('ignores the invalid message %p', message => {
    onLiveMessageReceived({ message }, () => fail('dispatched'));
    jest.runAllTimers();
  });
});

describe('now-playing messages', () => {
  const programme = (name: string) => ({
    startDate: '2030-05-01T10:00:00Z',
    endDate: '2030-05-01T11:00:00Z',
    programme: { localisedValues: { en_US: name, es_MX: `${name} (es)` } },
  });
  const entry = (liveEventId: number, nextProgramme?: object) => ({
    liveEventId,
    defaultLocale: { language: 'en', region: 'US' },
    currentProgramme: programme('Morning'),
    nextProgramme,
  });
  const content = {
    programmingInfo: [entry(7, programme('Noon')), entry(8, programme('Evening')), entry(9)],
  };
  const message = JSON.stringify(content);
  const update = '[Content] UPDATE_PROGRAMMING_INFO';

  test('update every channel in its default language when none is being watched', () => {
    const dispatch = jest.fn();
    onEPGMessageReceived({ message }, dispatch);
    expect(dispatch.mock.calls).toEqual([
      [{ type: '[Content] UPDATE_LOCALIZED_LIVE_PROGRAMME', payload: content }],
      [
        {
          type: update,
          payload: {
            contentId: [7, 8],
            programmes: [
              [expect.objectContaining({ programme: 'Noon' })],
              [expect.objectContaining({ programme: 'Evening' })],
            ],
          },
        },
      ],
    ]);
  });

  test('update the watched channel in the language of the user', () => {
    const dispatch = jest.fn();
    onEPGMessageReceived({ message }, dispatch, () => ({
      liveEventId: 8,
      preferredLocale: 'es_MX',
    }));
    expect(dispatch).toHaveBeenLastCalledWith({
      type: update,
      payload: {
        contentId: [8],
        programmes: [[expect.objectContaining({ programme: 'Evening (es)' })]],
      },
    });
  });

  test.each([
    ['no JSON', 0],
    ['{}', 0],
    ['null', 0],
    ['{"programmingInfo":[]}', 1],
  ])('message %s dispatches %i updates', (text, count) => {
    const dispatch = jest.fn();
    onEPGMessageReceived({ message: text }, dispatch);
    expect(dispatch).toHaveBeenCalledTimes(count);
  });
});
