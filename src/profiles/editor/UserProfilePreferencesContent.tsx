import { useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { dispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Loader } from '#/components/Loader';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { type NavigateType, navigate } from '#/navigation/navigate';
import { dismissOverlay } from '#/navigation/overlays';
import { Screens } from '#/navigation/Screens';
import { useBackPress } from '#/platform/backPress/useBackPress';
import { Avatar } from '#/profiles/avatar/Avatar';
import { AvatarPicker } from '#/profiles/list/UserProfileAvatarSelect';
import { DestructiveButton } from '#/profiles/preferences/DestructiveButton';
import { Preferences } from '#/profiles/preferences/Preferences';
import { PreferencesGroupConfig } from '#/profiles/preferences/PreferencesGroupConfig';
import { TopBarShade } from '#/profiles/preferences/PreferencesScroll';
import type { PreferencesItemReport } from '#/profiles/preferences/types';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { type UserProfile, UserProfileCategory } from '#/profiles/userProfile/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { BUTTON_BAR_HEIGHT, EditorButtonBar } from './EditorButtonBar';
import { useProfileForm, validateSettings } from './useProfileForm';
import { useProfileRequests } from './useProfileRequests';

interface UserProfilePreferencesContentProps {
  componentId: string;
  /** A new profile has only its default avatar. */
  profile: Partial<UserProfile>;
  isCreateProfile?: boolean;
  /** Completes the main profile after sign-up. */
  isInitProfile?: boolean;
  navigationType?: NavigateType | 'root';
}

/** An overlay has no stack to push onto, so the picker replaces the form. */
function InlineAvatarPicker(props: Parameters<typeof AvatarPicker>[0] & { onCancel(): void }) {
  useBackPress(props.onCancel);
  return (
    <>
      <AvatarPicker {...props} />
      <TopBarShade />
    </>
  );
}

/** Creates, edits or deletes a profile. Changes are collected and saved together. */
export function UserProfilePreferencesContentPure({
  componentId,
  profile,
  isCreateProfile = false,
  isInitProfile = false,
  navigationType,
}: UserProfilePreferencesContentProps) {
  // Feature flags, realm and session aren't props, so the compiler would freeze the groups.
  'use no memo';
  const profileId = isCreateProfile ? undefined : profile.profileId;
  const isOverlay = navigationType === 'overlay';
  const { isFetching } = useSelector(UserProfileSelector.getState);
  const current = useSelector(UserProfileSelector.getCurrentUserProfile);
  const [isPickingAvatar, setPickingAvatar] = useState(false);
  const form = useProfileForm(profile);
  const hasAvatars = Boolean(useRealm()?.profileConfiguration?.avatars?.length);
  const close = () =>
    isOverlay ? dismissOverlay(componentId) : NavigationWrapper.pop(componentId);
  const { pending, remove, save } = useProfileRequests({ form, profileId, isInitProfile, close });

  // Before the first paint, so that the form doesn't flash ahead of the loader.
  useLayoutEffect(() => {
    if (profileId) dispatch(UserProfileActions.fetchProfileRequest({ id: profileId }));
  }, [profileId]);

  const selectAvatar = ({ avatar }: { avatar: string }) => {
    form.edit('avatar', avatar);
    if (isOverlay) setPickingAvatar(false);
    // Unlike `pop`, a double tap can't close the editor as well.
    else NavigationWrapper.popTo(componentId);
  };
  const picker = { currentAvatar: form.fields.avatar, onSelect: selectAvatar };
  const openAvatarPicker = () => {
    if (isOverlay) setPickingAvatar(true);
    else {
      const title = getLabel(LABELS.selectAvatar);
      navigate({
        componentId,
        screen: Screens.USER_PROFILE_AVATAR_SELECT,
        title,
        passProps: picker,
      });
    }
  };
  const handleInteraction = (item: PreferencesItemReport, value?: unknown) => {
    // The language is saved with the profile, instead of being applied at once.
    if (item.id !== 'language') item.onItemInteraction?.(item, value, { componentId });
    if (value !== undefined) form.edit(item.id, value);
  };

  if (isFetching || pending === 'delete') return <Loader />;
  if (isPickingAvatar) {
    return <InlineAvatarPicker {...picker} onCancel={() => setPickingAvatar(false)} />;
  }

  const isMain = profile.category === UserProfileCategory.MAIN;
  const canDelete = profileId !== undefined && !isMain && profileId !== current?.profileId;
  const errors = validateSettings(form.fields, {
    hasAvatars,
    hasProfileTypes: SupportedFeatures.dynamic.enableUserProfilesWithKids,
  });
  return (
    <>
      <ScrollView contentContainerStyle={styles.content} contentInsetAdjustmentBehavior="automatic">
        <View style={styles.avatar}>
          <Avatar
            accessibilityLabel={getLabel(LABELS.ttsChangeAvatar)}
            avatar={form.fields.avatar}
            badgeText={hasAvatars ? getLabel(LABELS.select) : undefined}
            onPress={hasAvatars ? openAvatarPicker : undefined}
            size={Style.AVATAR_SIZE}
            testID={TestIDs.CHANGE_AVATAR_BUTTON}
          />
        </View>
        <Preferences
          data={{ ...form.preferences, ...form.fields }}
          errors={errors}
          groups={[
            ...PreferencesGroupConfig.getUserProfilePreferencesGroup(isMain),
            ...PreferencesGroupConfig.getLanguageGroup(),
            ...PreferencesGroupConfig.getAppContentGroup(),
            ...PreferencesGroupConfig.getAutoPlayGroup(),
            ...PreferencesGroupConfig.getMeasurementUnitGroup(),
            ...PreferencesGroupConfig.getDevicePreferencesGroup(),
          ]}
          onInteraction={handleInteraction}
        />
        {canDelete && (
          <DestructiveButton
            onPress={remove}
            testID={TestIDs.DELETE_PROFILE_BUTTON}
            text={getLabel(LABELS.deleteProfile)}
          />
        )}
      </ScrollView>
      <TopBarShade />
      <EditorButtonBar
        disabled={Object.keys(errors).length > 0 || !(form.hasChanges || isInitProfile)}
        loading={pending === 'save'}
        onPress={save}
        text={getLabel(isCreateProfile || isInitProfile ? LABELS.create : LABELS.save)}
      />
    </>
  );
}

export const UserProfilePreferencesContent = withScreenWrapper(UserProfilePreferencesContentPure, {
  testID: TestIDs.USER_PROFILE_PREFERENCES_SCREEN,
});

const styles = StyleSheet.create({
  content: {
    paddingTop: Style.SCREEN_PADDING_TOP + Style.PADDING,
    paddingBottom: BUTTON_BAR_HEIGHT,
  },
  avatar: { alignItems: 'center' },
});
