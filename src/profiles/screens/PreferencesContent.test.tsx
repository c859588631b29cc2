import { act } from '@testing-library/react-native';
import { dialog } from '#/platform/dialog';
import type { DialogRequest } from '#/platform/dialog/types';
import type { PreferencesProps } from '#/profiles/preferences/types';
import { setupTestApp } from '#/testing/setupTestApp';
import { PreferencesList } from './PreferencesContent';

const mockList = jest.fn((_props: PreferencesProps) => null);
jest.mock('#/profiles/preferences/PreferencesScroll', () => ({
  PreferencesScroll: (props: PreferencesProps) => mockList(props),
}));

const shown = () => mockList.mock.lastCall?.[0] as PreferencesProps;

/** Renders the screen and captures its account and device setting updates. */
function open() {
  const { render, store } = setupTestApp();
  render(<PreferencesList componentId="preferences" />);
  const dispatched = jest.spyOn(store, 'dispatch').mockImplementation(action => action as never);
  const use = async (id: string, value: unknown) => {
    const group = shown().groups.find(entry => entry?.items.some(item => item?.id === id));
    const item = group?.items.find(entry => entry?.id === id);
    if (!group || !item) throw new Error(`There is no ${id}`);
    await act(async () => shown().onInteraction?.({ ...item, groupId: group.id, index: 0 }, value));
  };
  const getSent = () =>
    dispatched.mock.calls.map(([action]) => {
      const { type, payload } = action as unknown as { type: string; payload: object };
      const { callback, ...content } = payload as { callback?: (succeeded: boolean) => void };
      return { type, content, callback };
    });
  return { getSent, use };
}

const account = '[Account] UPDATE_USER_PREFERENCES_REQUEST';
const device = '[Settings] UPDATE';

it.each([
  ['audioLanguage', 'de_DE', account, { audioLanguage: 'de_DE' }, {}],
  ['subTitleLanguage', '', account, { subTitleLanguage: false }, { subTitleLanguage: '' }],
  ['autoAdvance', true, account, { autoAdvance: true }, {}],
  ['autoAdvance', false, account, { autoAdvance: false }, {}],
  [
    'videoBackground',
    false,
    account,
    { videoBackgroundAutoPlay: 'NONE' },
    { videoBackground: false, autoPlayAudio: false },
  ],
  [
    'autoPlayAudio',
    false,
    account,
    { videoBackgroundAutoPlay: 'VIDEO_ONLY' },
    { videoBackground: true, autoPlayAudio: false },
  ],
  ['preferredMeasurementUnit', 'metric', account, { preferredMeasurementUnit: 'metric' }, {}],
  [
    'useMobileDataForVideos',
    true,
    device,
    { key: 'useMobileDataForVideos', value: true },
    { useMobileDataForVideos: true },
  ],
  [
    'bandwidthPolicyMode',
    'DATA_SAVER',
    device,
    { key: 'bandwidthPolicyMode', value: 'DATA_SAVER' },
    { bandwidthPolicyMode: 'DATA_SAVER' },
  ],
])(
  'saves %s set to %j immediately, in the right place',
  async (id, value, type, content, after) => {
    const { getSent, use } = open();
    expect(shown().data).toMatchObject({ videoBackground: true, autoPlayAudio: true });
    await use(id, value);
    expect(getSent()).toEqual([expect.objectContaining({ type, content })]);
    expect(shown().data).toMatchObject({ [id]: value, ...after });
  },
);

it('shows an alert when saving a change fails', async () => {
  const alert = jest.spyOn(dialog, 'alert').mockReturnValue();
  const { getSent, use } = open();
  await use('autoAdvance', true);
  getSent()[0]?.callback?.(true);
  expect(alert).not.toHaveBeenCalled();
  getSent()[0]?.callback?.(false);
  expect(alert).toHaveBeenCalledWith(expect.objectContaining({ buttons: [{ text: 'OK' }] }));
});

it('confirms a language change, and changes nothing if it is declined', async () => {
  let asked: DialogRequest = {};
  jest.spyOn(dialog, 'alert').mockImplementation(request => {
    asked = request;
  });
  const { getSent, use } = open();
  await use('language', 'es_MX');
  const [yes, no] = asked.buttons ?? [];
  no?.onPress?.();
  expect(getSent()).toEqual([]);
  expect(shown().data).toMatchObject({ language: 'en_US' });
  expect(yes?.onPress).toBeDefined();
});
