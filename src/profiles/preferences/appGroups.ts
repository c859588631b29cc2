import { store } from '#/base/store';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigateToPartitions } from '#/navigation/navigate';
import { AccountSelectors } from '#/profiles/account/selectors';
import type { AccountInformationRecord } from '#/profiles/account/types';
import { UserProfileType } from '#/profiles/userProfile/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { PartitionsSelectors } from '#/session/partitions/selectors';
import type { Partition } from '#/session/partitions/types';
import { PreferencesItemConfig } from './PreferencesItemConfig';
import {
  type PreferencesGroupRecord,
  type PreferencesItemRecord,
  PreferencesItemType,
} from './types';

type Groups = PreferencesGroupRecord[];

const { INPUT, NAVIGATION, RADIO, SWITCH, TEXT } = PreferencesItemType;

const createSwitch = (id: string, label: string): PreferencesItemRecord => ({
  id,
  type: SWITCH,
  title: getLabel(label),
});

/** Used both as account field names and as label keys. */
const NAME_KEYS = ['firstName', 'lastName', 'fullName', 'phoneNumber'] as const;

function createNameItem(
  key: (typeof NAME_KEYS)[number],
  { name, ...account }: AccountInformationRecord,
): PreferencesItemRecord | undefined {
  const value = name?.[key] || account[key];
  return value ? { id: key, type: TEXT, title: getLabel(key), value } : undefined;
}

/** Not every translation names the partition, and several would then look the same. */
function getPartitionTitle({ displayName }: Partition): string {
  const title = getLabel(LABELS.selectYourPartitionTitle, { partitionName: displayName });
  return title.includes(displayName) ? title : displayName || title;
}

const createPartitionItem = (partition: Partition): PreferencesItemRecord => ({
  id: `partition_${partition.mappingKey}`,
  type: NAVIGATION,
  title: getPartitionTitle(partition),
  onItemInteraction: (_item, _value, { componentId }) =>
    navigateToPartitions(componentId, partition),
});

function createProfileTypeItem(isMainProfile: boolean): PreferencesItemRecord {
  return {
    id: 'type',
    type: RADIO,
    title: getLabel(LABELS.profileType),
    required: true,
    // A child could otherwise become an adult without the PIN.
    disabled: isMainProfile || AuthenticationSelectors.getIsChildUser(store.getState()),
    options: [
      { value: UserProfileType.ADULT, label: getLabel(LABELS.adult) },
      { value: UserProfileType.CHILD, label: getLabel(LABELS.child) },
    ],
  };
}

/** The groups available to regular users. */
export const appGroups = {
  getAccountInformationGroup(): Groups {
    const state = store.getState();
    const account = AccountSelectors.getAccountInformationState(state)?.data ?? {};
    const partitions = SupportedFeatures.static.enablePartitions
      ? PartitionsSelectors.getPartitions(state)
      : [];
    return [
      {
        id: 'accountInformationGroup',
        items: [
          ...NAME_KEYS.map(key => createNameItem(key, account)),
          {
            id: 'email',
            type: TEXT,
            title: getLabel(LABELS.email),
            value: account.contactEmail || account.id || '-',
          },
          ...partitions.map(createPartitionItem),
        ],
      },
    ];
  },

  getAppContentGroup(): Groups {
    if (!SupportedFeatures.dynamic.enableHideSpoilers) return [];
    return [
      {
        id: 'appContentGroup',
        title: getLabel(LABELS.preferenceSectionContent),
        items: [createSwitch('hideSpoilers', LABELS.hideSpoilers)],
      },
    ];
  },

  getAutoPlayGroup: (): Groups => [
    {
      id: 'autoPlayGroup',
      title: getLabel(LABELS.autoPlay),
      description: getLabel(LABELS.autoPlayDescription),
      items: [createSwitch('autoAdvance', LABELS.autoPlay)],
    },
  ],

  getVidebackgroundGroup: (): Groups => [
    {
      id: 'videoBackgroundGroup',
      title: getLabel(LABELS.videoBackgroundPreferenceTitle),
      description: getLabel(LABELS.videoBackgroundPreferenceExplanation),
      items: [
        createSwitch('videoBackground', LABELS.videoBackgroundPreference),
        createSwitch('autoPlayAudio', LABELS.autoPlayAudioPreference),
      ],
    },
  ],

  getMeasurementUnitGroup(): Groups {
    if (!SupportedFeatures.static.showMeasurementUnitPreferences) return [];
    return [
      {
        id: 'preferredMeasurementUnitGroup',
        title: getLabel(LABELS.unitOfMeasurement),
        items: [
          {
            id: 'preferredMeasurementUnit',
            type: RADIO,
            title: getLabel(LABELS.preferredMeasurementUnit),
            // What athletes are shown in without a preference.
            value: 'imperial',
            options: [
              { value: 'imperial', label: getLabel(LABELS.measurementUnitImperial) },
              { value: 'metric', label: getLabel(LABELS.measurementUnitMetric) },
            ],
          },
        ],
      },
    ];
  },

  getLanguageGroup(): Groups {
    const smartSubtitles = PreferencesItemConfig.getSmartSubtitlesItem();
    const description = LABELS.enableSmartSubtitlesDescription;
    return [
      {
        id: 'languageGroup',
        title: getLabel(LABELS.preferredLanguage),
        description: smartSubtitles && hasLabel(description) ? getLabel(description) : undefined,
        items: [
          PreferencesItemConfig.getApplicationTextLanguageItem(),
          PreferencesItemConfig.getAudioLanguageItem(),
          PreferencesItemConfig.getSubtitleLanguageItem(),
          smartSubtitles,
        ],
      },
    ];
  },

  getDevicePreferencesGroup: (): Groups => [
    {
      id: 'devicePreferencesGroup',
      title: getLabel(LABELS.deviceSettings),
      description: getLabel(LABELS.deviceSettingsDescription),
      items: [
        PreferencesItemConfig.getSystemNotificationItem(),
        PreferencesItemConfig.getVideoMobileDataItem(),
        PreferencesItemConfig.getPlaybackQualityItem(),
        PreferencesItemConfig.getDownloadQualityItem(),
        PreferencesItemConfig.getDownloadWifiOnlyItem(),
      ],
    },
  ],

  getUserProfilePreferencesGroup(isMainProfile: boolean): Groups {
    const hasTypes = SupportedFeatures.dynamic.enableUserProfilesWithKids;
    const about = isMainProfile ? LABELS.mainProfileDescription : LABELS.profileTypeDescription;
    return [
      {
        id: 'userProfilePreferencesGroup',
        title: getLabel(LABELS.profilePreferences),
        description: hasTypes ? getLabel(about) : undefined,
        items: [
          {
            id: 'displayName',
            type: INPUT,
            title: getLabel(LABELS.name),
            required: true,
            actionSheetTitle: getLabel(LABELS.pleaseProvideYourName),
          },
          hasTypes ? createProfileTypeItem(isMainProfile) : undefined,
        ],
      },
    ];
  },
};
