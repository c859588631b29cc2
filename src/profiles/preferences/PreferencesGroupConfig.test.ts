import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { StorageKeys } from '#/base/StorageKeys';
import { dispatch, store } from '#/base/store';
import * as questions from '#/components/sheets/questions';
import type { NavigationMenuItem } from '#/flows/menu/types';
import * as overlays from '#/navigation/overlays';
import type { PinAttempt, PinSheetParams } from '#/profiles/pin/ActionSheetPinInput';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { MemoryStorageProvider } from '#/realm/storage/MemoryStorageProvider';
import type { RealmData } from '#/realm/types';
import { AuthenticationActions } from '#/session/authentication/actions';
import { PartitionsSelectors } from '#/session/partitions/selectors';
import type { Partition } from '#/session/partitions/types';
import type { SessionUser } from '#/session/types';
import { flushPromises } from '#/testing/flushPromises';
import { setupTestApp } from '#/testing/setupTestApp';
import { appGroups } from './appGroups';
import { PreferencesGroupConfig } from './PreferencesGroupConfig';
import { PreferencesItemConfig } from './PreferencesItemConfig';
import { transformMenuItemsToPreferencesGroups } from './transformMenuItemsToPreferencesGroups';
import type { PreferencesGroupRecord, PreferencesItemReport } from './types';

const storage = new MemoryStorageProvider();

/** Sets up the built-in realm with overrides, and a signed-in user. */
function open(realm: Partial<RealmData> = {}, user: Partial<SessionUser> = {}) {
  setupTestApp();
  Object.assign(DependencyManager.getRealmData() ?? {}, realm);
  Object.assign(DependencyManager.instance ?? {}, { storageService: storage });
  dispatch(AuthenticationActions.updateSession({ user: { rpd: {}, ...user } }));
  jest.spyOn(overlays, 'showToast').mockReturnValue();
}

const idsOf = (groups: (PreferencesGroupRecord | undefined)[]) =>
  groups.flatMap(group => group?.items.flatMap(item => item?.id ?? []) ?? []);

it.each<[string, Partial<RealmData>, string[]]>([
  ['one audio language', { audioLanguages: ['en_US'] }, ['language', 'subTitleLanguage']],
  [
    'smart subtitles to choose',
    { subtitlePreferenceMode: 'SMART_OPT_IN' },
    ['language', 'audioLanguage', 'subTitleLanguage', 'subtitlePreferenceMode'],
  ],
])('a realm with %s', (_name, realm, ids) => {
  open(realm);
  expect(idsOf(PreferencesGroupConfig.getLanguageGroup())).toEqual(ids);
});

it.each([
  [undefined, false, false],
  ['SINGLE', true, false],
  ['SMART', false, true],
  ['SMART_OPT_IN', true, true],
  ['SMART_OPT_IN', false, false],
] as const)(
  'with mode %s and smart subtitles %s, hides the subtitle language: %s',
  (mode, isSmart, hidden) => {
    open({ subtitlePreferenceMode: mode, subtitleLanguages: ['en_US', 'de_DE'] });
    const item = PreferencesItemConfig.getSubtitleLanguageItem();
    expect(item?.options?.map(({ value }) => value)).toEqual(['', 'en_US', 'de_DE']);
    const isHidden = item?.hidden as (data: object) => boolean;
    expect(isHidden({ subtitlePreferenceMode: isSmart })).toBe(hidden);
  },
);

it('names the partition in each row', () => {
  open();
  const features = SupportedFeatures.static as { enablePartitions: boolean };
  jest.replaceProperty(features, 'enablePartitions', true);
  const partitions = ['Gyms', 'Weight classes'].map(
    displayName => ({ displayName, mappingKey: displayName }) as Partition,
  );
  jest.spyOn(PartitionsSelectors, 'getPartitions').mockReturnValue(partitions);
  const titles = appGroups.getAccountInformationGroup()[0]?.items.map(item => item?.title);
  expect(titles?.slice(-2)).toEqual(['Gyms', 'Weight classes']);
  jest.restoreAllMocks();
});

it('shows download settings only to users who can download', () => {
  SupportedFeatures.updateConfig({ enableDownloadToGo: true });
  open();
  const device = () => idsOf(PreferencesGroupConfig.getDevicePreferencesGroup());
  expect(device()).toEqual(expect.arrayContaining(['downloadQuality', 'downloadWifiOnly']));
  open({}, { gue: true });
  expect(device()).toEqual(['useMobileDataForVideos', 'bandwidthPolicyMode']);
});

it.each([
  ['nothing said', {}, {}, true],
  ['not offered', { mandatory: false }, {}, false],
  ['a guest', {}, { gue: true }, false],
  ['signed in that way', {}, { ap: { apt: 'ADOBE' } }, false],
])('a TV provider, %s', (_name, provider, user, isShown) => {
  open({ authenticationProviders: [{ name: 'ADOBE_DCR', ...provider }] }, user);
  expect(Boolean(PreferencesItemConfig.getAdobeProviderItem())).toBe(isShown);
});

it.each([
  [{ enableParentalControls: true }, undefined, ['parentalControlPinProtection']],
  [
    { enableParentalControls: true, enableUserProfiles: true, enableUserProfilesWithKids: true },
    'a',
    ['currentUserProfileSettings', 'userProfilePinProtection'],
  ],
  [{ enableUserProfiles: true, enableUserProfilesWithKids: true }, 'c', []],
  [{ enableUserProfiles: true }, 'c', ['currentUserProfileSettings']],
] as const)('%j for profile type %s', (features, tp, ids) => {
  const off = { enableParentalControls: false, enableUserProfiles: false };
  SupportedFeatures.updateConfig({ ...off, enableUserProfilesWithKids: false, ...features });
  open({}, { pro: { id: 'me', tp } });
  const profile = { profileId: 'me', displayName: 'Ada' } as never;
  dispatch(UserProfileActions.fetchProfileSuccess(profile));
  const found = idsOf(transformMenuItemsToPreferencesGroups([]));
  expect(found.filter(id => /Profile|parental/.test(id))).toEqual(ids);
});

it('starts a group at each heading of the account menu', () => {
  SupportedFeatures.updateConfig({ enableAccountMenu: true, enableSignInOnTV: false });
  open();
  const entry = (title: string, type = 'VIEW', view?: string) =>
    ({ title, type, data: { view } }) as NavigationMenuItem;
  const groups = transformMenuItemsToPreferencesGroups([
    entry('my SETTINGS', 'VIEW', 'shop'),
    entry('', 'MENU_HEADER'),
    entry('On TV', 'VIEW', 'pinLogin'),
    entry('my DATA', 'MENU_HEADER'),
    entry('About me', 'VIEW', 'accountInformation'),
    entry('', 'VIEW', 'shop'),
  ]);
  expect(groups.map(({ id }) => id)).toEqual(['default', 'group-2', 'My Data']);
  expect(groups.map(group => idsOf([group]))).toEqual([
    ['My Settings'],
    [],
    ['accountInformation'],
  ]);
  expect(groups[2]?.items[0]?.title).toBe('About me');
});

describe('lab settings', () => {
  const general = async () => idsOf([await PreferencesGroupConfig.getLabsGeneralGroup()]);

  it('shows most items only in QA mode', async () => {
    open();
    expect(await general()).toEqual(['env', 'playerVersion']);
    expect(await PreferencesGroupConfig.getLabsOTAGroup()).toBeUndefined();
    await storage.set(StorageKeys.ENABLE_QA, 'true');
    expect(await general()).toEqual(expect.arrayContaining(['enableQA', 'exportState']));
    expect(idsOf([await PreferencesGroupConfig.getLabsOTAGroup()])).toContain('otaRestore');
    await storage.remove(StorageKeys.ENABLE_QA);
  });

  it.each([
    ['480516', 'true', true, 'Enabled. App restart required.'],
    ['123456', null, false, 'Wrong password.'],
    [undefined, null, false, 'Wrong password.'],
  ])('the code %s', async (pin, stored, isOn, message) => {
    open();
    const dismiss = jest.fn();
    jest.spyOn(questions, 'promisifyActionSheet').mockImplementation((_sheet, props) => {
      if (!pin) return Promise.reject();
      (props as PinSheetParams).apiCall({ pin, dismiss } as unknown as PinAttempt);
      return new Promise(() => {});
    });
    const features = PreferencesGroupConfig.getLabsFeaturesGroup();
    const item = features?.items.find(entry => entry?.id === 'enableQA') as PreferencesItemReport;
    dispatch({ type: '[Lab] UPDATE', payload: { key: 'enableQA', value: true } } as never);
    item.onItemInteraction?.(item, true, { componentId: 'lab' });
    await flushPromises();
    expect(await storage.get(StorageKeys.ENABLE_QA)).toBe(stored);
    expect(store.getState().lab.enableQA).toBe(isOn);
    expect(overlays.showToast).toHaveBeenCalledWith({ message });
    expect(dismiss).toHaveBeenCalledTimes(pin ? 1 : 0);
    await storage.remove(StorageKeys.ENABLE_QA);
  });

  it('each analytics service has a group, and error reporting has test buttons', async () => {
    open();
    await storage.set(StorageKeys.ENABLE_QA, 'true');
    const services = [{ serviceName: 'SENTRY', serviceUserId: 'me' }, { serviceName: 'ADJUST' }];
    AnalyticsManager.manager = { services } as never;
    const groups = await PreferencesGroupConfig.getLabsQaAnalyticsServiceGroups();
    expect(groups.map(group => [group?.title, group?.items.length])).toEqual([
      ['SENTRY', 4],
      ['ADJUST Analytics', 2],
    ]);
  });
});
