import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { type AnalyticsService, AnalyticsServiceName } from '#/analytics/types';
import { buildConfig } from '#/base/buildConfig';
import { DeviceInfo } from '#/base/DeviceInfo';
import { getEnvironment } from '#/base/environment';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { LabActions } from '#/base/state/lab/actions';
import { LabStaticKey, LabSupportedFeatureKey } from '#/base/state/lab/types';
import { dispatch } from '#/base/store';
import { ReviewManager } from '#/chrome/review/ReviewManager';
import { DownloadManager } from '#/downloads/DownloadManager';
import { ComponentIds } from '#/navigation/ComponentIds';
import { showToast } from '#/navigation/overlays';
import { errorReporting } from '#/platform/errorReporting';
import { navigation } from '#/platform/navigation';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { CardStyle } from '#/realm/vocabulary';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { OTAManager } from '#/updates/OTAManager';
import { deviceItems, setQaMode } from './deviceItems';
import { enableQaPin } from './enableQaPin';
import { exportStoreState } from './exportStoreState';
import {
  type PreferencesGroupRecord,
  type PreferencesItemRecord,
  PreferencesItemType,
} from './types';

type Group = PreferencesGroupRecord | undefined;
type Item = PreferencesItemRecord;

const { BUTTON, COPY_TEXT, NAVIGATION, RADIO, SWITCH, TEXT } = PreferencesItemType;
const Keys = LabSupportedFeatureKey;

/** Enough to trigger the rating prompt soon, where its threshold is 100 points. */
const NEARLY_ALL_POINTS = 97;

const readStored = async (key: string) =>
  (await DependencyManager.getInstance()?.storageService.get(key)) || undefined;
const isQaMode = async () => Boolean(await readStored(StorageKeys.ENABLE_QA));

/** Fire and forget; logs a rejection. */
function start(work: Promise<unknown>): void {
  work.catch(payload => LoggerService.logError({ message: 'Lab', payload }));
}

const createSwitch = (id: string, title: string, use?: (isOn: boolean) => void): Item => ({
  id,
  title,
  type: SWITCH,
  onItemInteraction: use && ((_item, isOn) => use(Boolean(isOn))),
});

const createButton = (id: string, title: string, use: () => unknown): Item => ({
  id,
  title,
  type: BUTTON,
  onItemInteraction: use,
});

/** A read-only row that testers can copy; omitted while its value is unknown. */
const createCopyItem = (id: string, title: string, value: string | undefined): Item | undefined =>
  value ? { id, title, type: COPY_TEXT, value } : undefined;

function closeMiniPlayer(isOn: boolean): void {
  if (isOn) return;
  start(navigation.updateProps(ComponentIds.VIDEO_OVERLAY, { closeMiniPlayer: true }));
}

function switchQaMode(isOn: boolean): void {
  if (!isOn) {
    start(setQaMode(false));
    return;
  }
  enableQaPin(
    () => start(setQaMode(true)),
    () => {
      dispatch(LabActions.update({ key: Keys.ENABLE_QA, value: false }));
      showToast({ message: 'Wrong password.' });
    },
  );
}

async function addReviewPoints(): Promise<void> {
  await ReviewManager.resetShownAndRated();
  await ReviewManager.addPoint(NEARLY_ALL_POINTS);
  await ReviewManager.resetPrevDay();
  showToast({ message: 'Reset and points have been added.' });
}

function resetReviews(reset: () => Promise<void>, message: string): void {
  start(reset());
  showToast({ message });
}

/** The rejection is left unhandled, so it reaches error reporting without stopping the app. */
async function crashScript(): Promise<never> {
  showToast({ message: 'JavaScript Crash has been sent to Sentry' });
  throw new Error('Test JavaScript Crash from QA menu');
}

function crashNatively(): void {
  showToast({ message: 'Native Crash has been sent to Sentry' });
  errorReporting.crash();
}

function getAnalyticsServiceGroup({ serviceName, serviceUserId }: AnalyticsService): Group {
  if (!serviceName) return undefined;
  return {
    id: `ANALYTICS_GROUP_${serviceName}`,
    title: `${serviceName} Analytics`,
    items: [
      { id: `${serviceName}_ID`, type: COPY_TEXT, title: 'User ID', value: serviceUserId },
      {
        id: `${serviceName}_USER_TYPE`,
        type: TEXT,
        title: 'User type',
        value: AnalyticsManager.userType,
      },
    ],
  };
}

/** Adds buttons for testing error reporting. */
function getLabsQaSentryAnalyticsServiceGroups(service: AnalyticsService): Group {
  const group = getAnalyticsServiceGroup(service);
  return (
    group && {
      ...group,
      title: service.serviceName,
      items: [
        ...group.items,
        createButton(LabStaticKey.QA_JS_CRASH, 'Test JavaScript Crash', crashScript),
        createButton(LabStaticKey.QA_NATIVE_CRASH, 'Test Native Crash', crashNatively),
      ],
    }
  );
}

/** The lab screen's groups, untranslated; most are shown only in QA mode. */
export const labGroups = {
  async getLabsGeneralGroup(): Promise<Group> {
    const isTester = await isQaMode();
    const pushToken = await readStored(StorageKeys.FIREBASE_TOKEN);
    const { decodedAuthToken: claims } = await AuthenticationManager.getTokens();
    const testerItems: (Item | undefined)[] = [
      deviceItems.getQAModeItem(),
      {
        id: LabStaticKey.EXPORT_STATE,
        type: COPY_TEXT,
        title: 'State',
        value: 'Massive JSON, click to copy',
        copyValueResolver: exportStoreState,
      },
    ];
    return {
      id: 'labGeneral',
      title: 'General',
      items: [
        { id: LabStaticKey.ENV, type: TEXT, title: 'Environment', value: getEnvironment() },
        {
          id: LabStaticKey.PLAYER_VERSION,
          type: TEXT,
          title: 'Player Version',
          value: buildConfig.NORV_PLAYER_VERSION,
        },
        ...(isTester ? testerItems : []),
        createCopyItem(LabStaticKey.PUSH_TOKEN, 'Push Token', pushToken),
        createCopyItem(LabStaticKey.EXID, 'exId', claims?.sub),
        createCopyItem(LabStaticKey.IP, 'IP', claims?.ip),
        createCopyItem(LabStaticKey.LO2, 'Location', claims?.lo2),
      ],
    };
  },

  getLabsFeaturesGroup: (): Group => ({
    id: 'labFeaturesGroup',
    title: 'Features',
    items: [
      createSwitch(Keys.ENABLE_DOWNLOAD_TO_GO, 'Enable Downloads', isOn =>
        DownloadManager.setEnabled(isOn),
      ),
      createSwitch(Keys.ENABLE_PLUGINS, 'Enable Plugins'),
      createSwitch(Keys.ENABLE_LIVE_ACTION_SHEET, 'Enable Live ActionSheet'),
      createSwitch(Keys.ENABLE_MINI_PLAYER, 'Enable Mini Player', closeMiniPlayer),
      {
        id: Keys.CARD_STYLE,
        type: RADIO,
        title: 'Card style',
        options: [
          { value: CardStyle.REGULAR, label: 'REGULAR' },
          { value: CardStyle.SMALL, label: 'SMALL' },
        ],
      },
      createSwitch(Keys.ENABLE_DEBUG_PLAYER, 'Enable Debug Player'),
      createSwitch(Keys.ENABLE_TABLET_ROTATION, 'Enable Tablet Rotation'),
      createSwitch(Keys.ENABLE_QA, 'QA Mode', switchQaMode),
    ],
  }),

  async getLabsOTAGroup(): Promise<Group> {
    if (!(await isQaMode())) return undefined;
    const { NORV_BUILD_NUMBER, NORV_CODE_VERSION, NORV_OTA_PARENT_CODE_VERSION } = buildConfig;
    return {
      id: 'labOTAGroup',
      title: 'Over The Air',
      items: [
        {
          id: LabStaticKey.CODE_VERSION,
          type: TEXT,
          title: 'Code Version',
          value: `${NORV_CODE_VERSION} (${NORV_BUILD_NUMBER})`,
        },
        {
          id: LabStaticKey.OTA_PARENT_CODE_VERSION,
          type: TEXT,
          title: 'Parent Code Version',
          value:
            NORV_OTA_PARENT_CODE_VERSION &&
            `${NORV_OTA_PARENT_CODE_VERSION} (${DeviceInfo.storeBuildNumber})`,
        },
        {
          id: LabStaticKey.OTA_DOWNLOAD_QA_BUILD,
          type: NAVIGATION,
          title: 'Download QA OTA Builds',
          onItemInteraction: () => start(OTAManager.checkQABuilds()),
        },
        createButton(LabStaticKey.OTA_RESTORE, 'Restore Store Version', () =>
          start(OTAManager.restoreStoreVersion()),
        ),
      ],
    };
  },

  async getLabsQaSmartReviewsGroup(): Promise<Group> {
    if (!SupportedFeatures.dynamic.enableSmartReviews || !(await isQaMode())) return undefined;
    return {
      id: 'labSmartReviewManagerGroup',
      title: 'Smart Review Manager',
      items: [
        {
          id: LabStaticKey.REVIEW_MANAGER_CURRENT_STATE,
          type: TEXT,
          title: 'Current Scores',
          value: await ReviewManager.getPrintableReviewManagerState(),
        },
        createButton(LabStaticKey.REVIEW_MANAGER_ADD_POINTS, 'Reset and Add Points', () =>
          start(addReviewPoints()),
        ),
        createButton(LabStaticKey.REVIEW_MANAGER_RESET_STATE, 'Reset State', () =>
          resetReviews(
            ReviewManager.resetShownAndRated,
            "All stored values are removed. It's like you reinstalled the app.",
          ),
        ),
        createButton(LabStaticKey.REVIEW_MANAGER_RESET_DAY_SCORE, 'Reset Day Score', () =>
          resetReviews(ReviewManager.resetPrevDay, 'Your day score has been reset.'),
        ),
      ],
    };
  },

  async getLabsQaConvivaDebugGroup(): Promise<Group> {
    if (!SupportedFeatures.dynamic.enableConviva || !(await isQaMode())) return undefined;
    return {
      id: 'labConvivaDebugGroup',
      title: 'Conviva',
      items: [createSwitch(Keys.ENABLE_CONVIVA_DEBUG, 'Enable Conviva Debug')],
    };
  },

  async getLabsQaAnalyticsServiceGroups(): Promise<Group[]> {
    if (!(await isQaMode())) return [];
    const services = AnalyticsManager.manager?.services ?? [];
    return services.map(service =>
      service.serviceName === AnalyticsServiceName.SENTRY
        ? getLabsQaSentryAnalyticsServiceGroups(service)
        : getAnalyticsServiceGroup(service),
    );
  },
};
