import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSelector } from 'react-redux';
import { isIos, isTablet } from '#/base/deviceType';
import { TestIDs } from '#/base/TestIDs';
import { Button } from '#/components/Button';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { navigate } from '#/navigation/navigate';
import { showToast } from '#/navigation/overlays';
import { Screens } from '#/navigation/Screens';
import { getOffset } from '#/platform/sideScroll/getScrolled';
import { UserProfilesPinInputHelper } from '#/profiles/pin/UserProfilesPinInputHelper';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import type { UserProfile } from '#/profiles/userProfile/types';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { Avatar, getActiveProfileLabel } from './Avatar';

/** The last one is cut off, to hint that there are more. */
const PROFILES_ACROSS_PHONE = 3.8;
const GAP = Style.GUTTER_SMALL;

interface ProfileRowProps {
  profiles: UserProfile[];
  current: UserProfile | undefined;
}

function selectProfile(profile: UserProfile, isCurrent: boolean): void {
  if (isCurrent) showToast({ message: getLabel(LABELS.thisIsYourCurrentProfile) });
  else void UserProfilesPinInputHelper.switchUserProfile(profile);
}

function ProfileRow({ profiles, current }: ProfileRowProps) {
  const { width } = useWindowDimensions();
  const size = isTablet ? Style.AVATAR_SIZE : width / PROFILES_ACROSS_PHONE - 2 * GAP;
  const pitch = size + 2 * GAP;
  const list = useRef<ScrollViewInstance>(null);
  const [contentWidth, setContentWidth] = useState(0);

  const showCurrent = useEffectEvent(() => {
    const index = profiles.findIndex(({ profileId }) => profileId === current?.profileId);
    const x = getOffset(Math.max(index, 0) * pitch, contentWidth, width);
    list.current?.scrollTo({ x, animated: true });
  });
  const isMeasured = contentWidth > 0;
  useEffect(() => {
    if (isMeasured) showCurrent();
  }, [isMeasured]);

  return (
    <ScrollView
      contentContainerStyle={[
        styles.profiles,
        (isIos || contentWidth <= width) && styles.centredProfiles,
      ]}
      directionalLockEnabled
      horizontal
      onContentSizeChange={setContentWidth}
      ref={list}
      showsHorizontalScrollIndicator={false}
      snapToInterval={pitch}
      style={styles.row}
    >
      {profiles.map(profile => {
        const { avatar, displayName, profileId } = profile;
        const isCurrent = profileId === current?.profileId;
        return (
          <Touchable
            accessibilityLabel={isCurrent ? getActiveProfileLabel(displayName) : displayName}
            aria-disabled={isCurrent}
            key={`${profileId}-${avatar}`}
            onPress={() => selectProfile(profile, isCurrent)}
            style={styles.profile}
          >
            <Avatar avatar={avatar} displayName={displayName} isActive={isCurrent} size={size} />
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

/** A horizontal list for switching between the account's profiles. */
export function UserProfileSelectorList({ componentId }: { componentId: string }) {
  const { isFetching, isSwitching, isUpdating } = useSelector(UserProfileSelector.getState);
  const profiles = useSelector(UserProfileSelector.getUserProfileList);
  const current = useSelector(UserProfileSelector.getCurrentUserProfile);
  const isChildUser = useSelector(AuthenticationSelectors.getIsChildUser);
  const fonts = useRealm()?.theme.fonts;
  const backgroundColor = useSurfaceColor();
  if (isFetching || isSwitching || isUpdating || !profiles.length) return null;

  const editProfiles = () =>
    navigate({ componentId, screen: Screens.USER_PROFILE_LIST, passProps: { type: 'EDIT' } });
  return (
    <View>
      <ProfileRow current={current} profiles={profiles} />
      {!isChildUser && (
        <Button
          onPress={editProfiles}
          style={[styles.button, { backgroundColor }]}
          testID={TestIDs.EDIT_USER_PROFILES_BUTTON}
          text={getLabel(LABELS.editProfiles)}
          textStyle={[styles.caption, { fontFamily: fonts?.secondaryName }]}
          type={ButtonType.SECONDARY}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginTop: Style.GUTTER, overflow: 'hidden' },
  profiles: { paddingTop: isIos ? GAP : 2 * GAP, paddingBottom: GAP },
  centredProfiles: { flexGrow: 1, justifyContent: 'center' },
  profile: { paddingHorizontal: GAP },
  button: {
    alignSelf: 'center',
    minHeight: 2.5 * Style.FONT_SIZE,
    marginTop: Style.GUTTER,
    paddingHorizontal: Style.GUTTER,
  },
  caption: { fontSize: Style.FONT_SIZE_SMALL },
});
