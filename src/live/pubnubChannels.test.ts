import { getPubnubChannelName, pubnubChannels } from './pubnubChannels';

test.each([
  ['production', 'qor.vantor_prod_events_live'],
  ['staging', 'qor.vantor_stag_events_live'],
  ['development', 'qor.vantor_dev_events_live'],
  ['e2e', 'qor.vantor_prod_events_live'],
  ['', 'qor.vantor_prod_events_live'],
])('in environment "%s" the live channel is %s', (environment, name) => {
  expect(getPubnubChannelName({ realm: 'qor.vantor', environment }, 'events_live', '')).toBe(name);
});

test('a match channel ends with the match id, and the live channels share a handler', () => {
  expect(pubnubChannels.brelvaMatchEvents(12)).toMatch(/_brelva-match-events_12$/);
  expect(Object.keys(pubnubChannels.liveWithHandlers())).toEqual([
    expect.stringMatching(/_events_live$/),
    expect.stringMatching(/_events_not_live$/),
  ]);
});
