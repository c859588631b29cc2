import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { LogoutEvents } from '#/analytics/events';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { dispatch, type RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { Button } from '#/components/Button';
import { ErrorState } from '#/components/ErrorState';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { Icon } from '#/components/images/Icon';
import { Logo } from '#/components/images/Logo';
import { Loader } from '#/components/Loader';
import { Touchable } from '#/components/Touchable';
import { navigateToDownloads } from '#/downloads/navigateToDownloads';
import { DownloadSelectors } from '#/downloads/selectors';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { NavigationState } from '#/navigation/NavigationState';
import { navigate } from '#/navigation/navigate';
import { showToast } from '#/navigation/overlays';
import { Screens } from '#/navigation/Screens';
import { showOfflineAlert } from '#/navigation/showOfflineAlert';
import { Avatar } from '#/profiles/avatar/Avatar';
import { UserProfilesPinInputHelper } from '#/profiles/pin/UserProfilesPinInputHelper';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { type UserProfile, UserProfileType } from '#/profiles/userProfile/types';
import { AuthenticationSelectors } from '#/session/authentication/selectors';
import { session } from '#/session/session';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { AvatarList } from './AvatarList';

interface UserProfileListProps {
  componentId: string;
  /** SELECT is the choice at start-up. */
  type?: 'SWITCH' | 'EDIT' | 'SELECT';
}

const DEFAULT_MAX_PROFILES = 5;
const CREATE_TILE = 'create';
const FOOTER_COLOR = hexToRGBA(Style.WHITE_COLOR, 0.7);
const TITLES = { SELECT: LABELS.whosWatching, EDIT: LABELS.editProfiles, SWITCH: LABELS.profiles };

const fetchProfiles = () => void dispatch(UserProfileActions.fetchProfileListRequest());

const getDownloads = DownloadSelectors.makeGetData();
const getHasDownloads = (state: RootState) => getDownloads(state).length > 0;

function Header({ title }: { title: string }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  return (
    <>
      <Logo style={styles.logo} />
      <QORText role="heading" style={[styles.title, { fontFamily }]}>
        {title}
      </QORText>
    </>
  );
}

function CreateTile({ onPress }: { onPress(): void }) {
  const size = 0.3 * Style.AVATAR_SIZE;
  return (
    <Touchable
      accessibilityLabel={getLabel(LABELS.createProfile)}
      onPress={onPress}
      style={styles.create}
      testID={TestIDs.CREATE_PROFILE_BUTTON}
    >
      <Icon height={size} icon="Plus" width={size} />
    </Touchable>
  );
}

interface FooterButtonProps {
  icon: string;
  text: string;
  onPress(): void;
  testID: string;
}

function FooterButton({ icon, text, ...props }: FooterButtonProps) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  return (
    <Touchable accessibilityLabel={text} {...props} style={styles.footerButton}>
      <Icon fill={FOOTER_COLOR} height={Style.ICON_SIZE_S} icon={icon} width={Style.ICON_SIZE_S} />
      <QORText style={[styles.footerText, { fontFamily }]}>{text}</QORText>
    </Touchable>
  );
}

/** Offline, signing out would leave no way back in. */
function StartUpFooter({
  isOffline,
  showDownloads,
}: {
  isOffline: boolean;
  showDownloads: boolean;
}) {
  return (
    <>
      {showDownloads && (
        <Button
          onPress={navigateToDownloads}
          style={styles.downloads}
          text={getLabel(LABELS.goToDownloads)}
          type={ButtonType.PRIMARY}
        />
      )}
      {!isOffline && (
        <FooterButton
          icon="Logout"
          onPress={() => void session.logout(LogoutEvents.USER_REQUESTED)}
          testID={TestIDs.LOGOUT_BUTTON}
          text={getLabel(LABELS.logOut)}
        />
      )}
    </>
  );
}

/** The account's profiles, to choose at start-up, to switch between or to edit. */
export function UserProfileListPure({ componentId, type = 'SWITCH' }: UserProfileListProps) {
  // `NavigationState` isn't a prop.
  'use no memo';
  const { error, isFetching, isSwitching, isUpdating } = useSelector(UserProfileSelector.getState);
  const profiles = useSelector(UserProfileSelector.getUserProfileList);
  const current = useSelector(UserProfileSelector.getCurrentUserProfile);
  const isChildUser = useSelector(AuthenticationSelectors.getIsChildUser);
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const hasDownloads = useSelector(getHasDownloads);
  const { defaultAvatar, maxAvailable } = useRealm()?.profileConfiguration ?? {};
  const [isEditRequested, setEditRequested] = useState(type === 'EDIT');

  const isStartUp = NavigationState.getShouldShowUserProfileSelect();
  const isEditMode = isEditRequested && !isChildUser;
  const isEmpty = profiles.length === 0;
  const hasFailed = isEmpty && (isOffline || (!isFetching && error !== undefined));
  const isLoading = !hasFailed && (isEmpty || isFetching || isSwitching || isUpdating);
  // The offline placeholder has its own link to the downloads.
  const showDownloads = hasDownloads && (isOffline ? !isEmpty : hasFailed);
  const canCreate =
    !isEmpty && !isChildUser && profiles.length < (maxAvailable || DEFAULT_MAX_PROFILES);

  // The list comes with the start-up data, unless that request failed.
  const fetchIfEmpty = useEffectEvent(() => {
    if (isEmpty) fetchProfiles();
  });
  useEffect(() => {
    if (!isOffline) fetchIfEmpty();
  }, [isOffline]);

  const openEditor = (profile?: UserProfile) => {
    navigate({
      componentId,
      screen: Screens.PREFERENCES,
      title: getLabel(profile ? LABELS.editProfile : LABELS.createProfile),
      passProps: { profile: profile ?? { avatar: defaultAvatar }, isCreateProfile: !profile },
    });
    if (type !== 'EDIT') setEditRequested(false);
  };
  // At start-up the viewer may be a child, whoever's session it is.
  const create = () => {
    if (isOffline) showOfflineAlert();
    else if (isStartUp) UserProfilesPinInputHelper.verifyPin(openEditor);
    else openEditor();
  };

  const isActive = ({ profileId }: UserProfile) => !isStartUp && profileId === current?.profileId;
  const press = (profile: UserProfile) => {
    if (isEditMode) openEditor(profile);
    else if (isActive(profile)) showToast({ message: getLabel(LABELS.thisIsYourCurrentProfile) });
    else if (isOffline) showOfflineAlert();
    else void UserProfilesPinInputHelper.switchUserProfile(profile);
  };

  const renderTile = (tile: UserProfile | typeof CREATE_TILE, index: number) => {
    if (tile === CREATE_TILE) return <CreateTile onPress={create} />;
    const action = getLabel(isEditMode ? LABELS.editProfile : LABELS.selectProfile);
    return (
      <Avatar
        accessibilityLabel={`${action} ${tile.displayName}`}
        avatar={tile.avatar}
        badgeText={tile.type === UserProfileType.CHILD ? getLabel(LABELS.child) : undefined}
        displayName={tile.displayName}
        isActive={isActive(tile)}
        isEditMode={isEditMode}
        onPress={() => press(tile)}
        size={Style.AVATAR_SIZE}
        testID={`${TestIDs.PROFILE_TILE}_${index}`}
      />
    );
  };

  const footer = isStartUp ? (
    <StartUpFooter isOffline={isOffline} showDownloads={showDownloads} />
  ) : (
    !isEmpty &&
    !isChildUser &&
    type !== 'EDIT' && (
      <FooterButton
        icon={isEditMode ? 'Tick' : 'Edit'}
        onPress={() => setEditRequested(!isEditRequested)}
        testID={TestIDs.EDIT_USER_PROFILES_BUTTON}
        text={getLabel(isEditMode ? LABELS.done : LABELS.editProfiles)}
      />
    )
  );

  return (
    <AvatarList<UserProfile | typeof CREATE_TILE>
      data={canCreate ? [...profiles, CREATE_TILE] : profiles}
      footer={<View style={styles.footer}>{!isLoading && footer}</View>}
      header={<Header title={getLabel(TITLES[type] ?? LABELS.profiles)} />}
      keyExtractor={tile => (tile === CREATE_TILE ? tile : tile.profileId)}
      placeholder={
        hasFailed ? (
          <ErrorState isFullScreen={false} onRetry={fetchProfiles} style={styles.error} />
        ) : (
          <View style={styles.loader}>
            <Loader />
          </View>
        )
      }
      renderItem={renderTile}
    />
  );
}

export const UserProfileList = withScreenWrapper(UserProfileListPure, {
  testID: TestIDs.USER_PROFILE_LIST,
  topbarGradient: false,
});

const styles = StyleSheet.create({
  logo: { width: 200, height: 40, marginBottom: Style.GUTTER },
  title: {
    marginBottom: Style.GUTTER_BIG,
    paddingHorizontal: Style.GUTTER,
    color: Style.WHITE_COLOR,
    fontSize: 1.2 * Style.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
  create: {
    alignItems: 'center',
    justifyContent: 'center',
    width: Style.AVATAR_SIZE,
    height: Style.AVATAR_SIZE,
    borderWidth: 1,
    borderColor: hexToRGBA(Style.WHITE_COLOR, 0.3),
    borderRadius: Style.AVATAR_SIZE / 2,
    backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.1),
  },
  loader: { width: Style.AVATAR_SIZE, height: Style.AVATAR_SIZE },
  error: { flexGrow: 0, marginBottom: 0, paddingTop: 0, paddingBottom: Style.GUTTER_SMALL },
  downloads: { marginTop: 0 },
  /** Keeps its height while empty, so that the centred grid doesn't jump. */
  footer: { minHeight: 44, alignItems: 'center' },
  footerButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_X_SMALL,
    minHeight: 44,
    paddingHorizontal: Style.GUTTER,
  },
  footerText: { color: FOOTER_COLOR, fontSize: Style.FONT_SIZE },
});
