import { navigateToVideoIfHasAccess } from '#/components/access/navigateToVideoIfHasAccess';
import { customisation } from './customisation';
import { openProgramme } from './openProgramme';
import type { SelectedProgramme } from './types';

jest.mock('#/components/access/navigateToVideoIfHasAccess');

const hoursAgo = (hours: number) => Date.now() - hours * 3_600_000;
const live = { id: 40, type: 'LIVE', programmeId: 1, relatedVideoPayload: { id: '2.3' } };
const recording = { id: 50, type: 'VOD' };

it.each<[string, Partial<SelectedProgramme>, boolean, object | undefined]>([
  ['a running programme', { isLive: true }, false, live],
  ['an upcoming one', { startDate: hoursAgo(-1) }, false, live],
  [
    'an upcoming one without an event',
    { startDate: hoursAgo(-1), eventId: undefined },
    false,
    undefined,
  ],
  ['an ended one inside the DVR window', {}, true, live],
  ['an ended one before the DVR window', { startDate: hoursAgo(13) }, true, recording],
  ['an ended one without guide playback', {}, false, recording],
  ['an ended one without a recording', { vodId: undefined }, false, undefined],
])('opens %s', (_case, changes, hasPlayback, expected) => {
  jest.spyOn(customisation, 'enableEPGPlayback', 'get').mockReturnValue(hasPlayback);
  jest.spyOn(customisation, 'renderHoursBehind', 'get').mockReturnValue(12);
  const navigate = jest.mocked(navigateToVideoIfHasAccess).mockClear();
  const ids = { id: 1, categoryId: 2, channelId: 3, eventId: 40, vodId: 50 };
  openProgramme('screen', {
    ...ids,
    isLive: false,
    startDate: hoursAgo(2),
    endDate: 0,
    ...changes,
  });
  expect(navigate.mock.calls.map(call => call[1])).toMatchObject(expected ? [expected] : []);
});
