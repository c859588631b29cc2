import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { ProgressiveImage } from '#/components/images/ProgressiveImage';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { AvatarBadge, BADGE_OVERLAP } from './AvatarBadge';

interface AvatarProps {
  /** Image URL. */
  avatar?: string;
  size: number;
  displayName?: string;
  /** Whether this is the current profile. */
  isActive?: boolean;
  isEditMode?: boolean;
  badgeText?: string;
  onPress?: (avatar: { avatar?: string }) => void;
  accessibilityLabel?: string;
  testID?: string;
}

/** The label for the active profile, shared by all profile lists. */
export const getActiveProfileLabel = (displayName = ''): string =>
  `${getLabel(LABELS.thisIsYourCurrentProfile)} ${displayName}`.trim();

function ProfileName({ name, size, isActive }: { name: string; size: number; isActive: boolean }) {
  const theme = useRealm()?.theme;
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[
        styles.nameRow,
        { maxWidth: size },
        isActive && [styles.activeRow, { borderBottomColor: theme?.colors.primary }],
      ]}
    >
      <QORText
        ellipsizeMode="tail"
        numberOfLines={1}
        style={[
          styles.name,
          { fontFamily: theme?.fonts.secondaryName },
          isActive && [styles.activeName, { fontFamily: theme?.fonts.secondaryBoldName }],
        ]}
      >
        {name}
      </QORText>
    </View>
  );
}

/** A profile's image, with its name and badges. */
export function Avatar({
  avatar,
  size,
  displayName,
  isActive = false,
  isEditMode = false,
  badgeText = '',
  onPress,
  accessibilityLabel,
  testID,
}: AvatarProps) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  const image = (
    <ProgressiveImage
      height={size}
      source={{ uri: avatar }}
      style={[styles.image, { width: size, height: size, borderRadius: size / 2 }]}
      width={size}
    />
  );
  return (
    <View style={styles.avatar}>
      <View>
        {onPress ? (
          <Touchable
            accessibilityLabel={
              isActive && !isEditMode ? getActiveProfileLabel(displayName) : accessibilityLabel
            }
            onPress={() => onPress({ avatar })}
            style={{ borderRadius: size / 2 }}
            testID={testID}
          >
            {image}
          </Touchable>
        ) : (
          image
        )}
        <AvatarBadge visible={isEditMode}>
          <Icon
            fill={hexToRGBA(Style.DARK_GREY_COLOR, 0.7)}
            height={Style.ICON_SIZE_S}
            icon="Edit"
            width={Style.ICON_SIZE_S}
          />
        </AvatarBadge>
        <AvatarBadge visible={Boolean(badgeText) && !isEditMode}>
          <QORText numberOfLines={1} style={[styles.badgeText, { fontFamily }]}>
            {badgeText}
          </QORText>
        </AvatarBadge>
      </View>
      {!!displayName && <ProfileName isActive={isActive} name={displayName} size={size} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // Visible while the image loads, or if the profile has none.
  image: { backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.1) },
  avatar: { alignItems: 'center', paddingBottom: BADGE_OVERLAP },
  badgeText: {
    paddingHorizontal: 9,
    paddingVertical: 3,
    color: hexToRGBA(Style.BLACK_COLOR, 0.75),
    fontSize: Style.FONT_SIZE_SMALLEST,
  },
  nameRow: { marginTop: Style.GUTTER_SMALL },
  activeRow: { borderBottomWidth: 2, borderBottomStartRadius: 5, borderBottomEndRadius: 5 },
  name: {
    color: hexToRGBA(Style.WHITE_COLOR, 0.75),
    fontSize: Style.FONT_SIZE,
    textAlign: 'center',
  },
  activeName: { color: Style.WHITE_COLOR },
});
