import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { NoResults } from '#/components/NoResults';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { asTexts } from '#/lib/untrusted';
import { Avatar } from '#/profiles/avatar/Avatar';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { AvatarList } from './AvatarList';

interface AvatarPickerProps {
  currentAvatar?: string;
  /** The caller closes the picker. */
  onSelect?: (selection: { avatar: string }) => void;
}

/** The realm's avatars to choose from. */
export function AvatarPicker({ currentAvatar, onSelect }: AvatarPickerProps) {
  const avatars = [...new Set(asTexts(useRealm()?.profileConfiguration?.avatars))];
  return (
    <AvatarList
      data={avatars}
      keyExtractor={avatar => avatar}
      placeholder={<NoResults showDownloads={false} title={LABELS.noResults} />}
      renderItem={(avatar, index) => {
        const badgeText = avatar === currentAvatar ? getLabel(LABELS.current) : '';
        return (
          <Avatar
            accessibilityLabel={`${getLabel('avatar')} ${index + 1} ${badgeText}`.trim()}
            avatar={avatar}
            badgeText={badgeText}
            onPress={() => onSelect?.({ avatar })}
            size={Style.AVATAR_SIZE}
            testID={`${TestIDs.AVATAR_OPTION}_${index}`}
          />
        );
      }}
    />
  );
}

export const UserProfileAvatarSelect = withScreenWrapper(AvatarPicker, {
  testID: TestIDs.USER_PROFILE_AVATAR_SELECT,
});
