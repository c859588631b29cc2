import { DeviceInfo } from '#/base/DeviceInfo';
import { device } from '#/platform/device';
import { DependencyManager } from '#/realm/DependencyManager';
import { getApiVersion, getMediaCapabilities } from './mediaCapabilities';

const settings = { videoEndpoint: 'V5', liveEndpoint: 'V4' };

beforeEach(() => {
  DependencyManager.instance = {
    realmService: { data: { settings } },
  } as unknown as DependencyManager;
});

it.each([
  ['VOD', 'V5'],
  ['SEASON_VOD', 'V5'],
  ['VOD_SEASON', 'V5'],
  ['LIVE_EVENT', 'V4'],
])('plays %s with the API version the realm sets for its kind', (type, version) => {
  expect(getApiVersion(type)).toBe(version);
  expect(getMediaCapabilities(type) !== undefined).toBe(version === 'V5');
});

it.each([
  [24, false, ['h264', 'vp8', 'vp9', 'hevc'], ['HLS', 'DASH']],
  [29, false, ['h264', 'vp8', 'vp9', 'hevc', 'av1'], ['HLS', 'DASH']],
  [29, true, ['h264'], ['HLS']],
])(
  'lists the supported formats: API level %s, browser %s',
  (apiLevel, isBrowser, codecs, protocols) => {
    DeviceInfo.apiLevel = apiLevel;
    jest.replaceProperty(device, 'isBrowser', isBrowser);
    expect(getMediaCapabilities('VOD')?.mediaCapabilities).toEqual([
      { audioCodecs: ['aac', 'mp3'], videoCodecs: codecs, protocols },
    ]);
  },
);
