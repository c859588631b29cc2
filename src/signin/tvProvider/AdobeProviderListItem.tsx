import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { FixedRatioImage } from '#/components/images/FixedRatioImage';
import { Icon } from '#/components/images/Icon';
import { Touchable, type TouchableProps } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

const LOGO_HEIGHT = 40;
const MAX_LOGO_WIDTH = 100;

function AdobeMVPDItemContainer(props: TouchableProps & { children: ReactNode }) {
  return <Touchable {...props} disabled={!props.onPress} style={styles.row} />;
}

function RowIcon({ icon }: { icon: string }) {
  const size = Style.ICON_SIZE_S;
  return <Icon fill={Style.MEDIUM_GREY_COLOR} height={size} icon={icon} width={size} />;
}

function RowText({ children }: { children: string }) {
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  return (
    <View style={styles.textArea}>
      <QORText numberOfLines={1} style={[styles.text, { fontFamily }]}>
        {children}
      </QORText>
    </View>
  );
}

interface AdobeProviderListItemProps {
  name: string;
  logoUrl?: string;
  /** Its sign-in page is being prepared. */
  isBusy?: boolean;
  onPress?: () => void;
  testID?: string;
}

export function AdobeProviderListItem({
  name,
  logoUrl,
  isBusy = false,
  ...props
}: AdobeProviderListItemProps) {
  const { width } = useWindowDimensions();
  return (
    <AdobeMVPDItemContainer accessibilityLabel={name} aria-busy={isBusy} {...props}>
      <RowText>{uppercase(name)}</RowText>
      {!!logoUrl && (
        <FixedRatioImage
          accessible={false}
          maxHeight={LOGO_HEIGHT}
          maxWidth={Math.min(width / 5, MAX_LOGO_WIDTH)}
          source={{ uri: logoUrl }}
        />
      )}
      <View style={styles.accessory}>
        {isBusy ? (
          <ActivityIndicator
            accessibilityLabel={getLabel(LABELS.loading)}
            color={Style.MEDIUM_GREY_COLOR}
          />
        ) : (
          <RowIcon icon="ArrowRight" />
        )}
      </View>
    </AdobeMVPDItemContainer>
  );
}

export function AdobeMVPDMoreProvidersItem({ text, onPress }: { text: string; onPress(): void }) {
  return (
    <AdobeMVPDItemContainer onPress={onPress} testID={TestIDs.MORE_PROVIDERS_BUTTON}>
      <RowIcon icon="Search" />
      <RowText>{text}</RowText>
    </AdobeMVPDItemContainer>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER_SMALL,
    minHeight: 60,
    marginBottom: 5,
    paddingHorizontal: Style.GUTTER_SMALL,
    borderRadius: 5,
    backgroundColor: Style.WHITE_COLOR,
  },
  textArea: { flex: 1, flexDirection: 'row' },
  text: { flexShrink: 1, color: Style.BLACK_COLOR, fontSize: Style.FONT_SIZE_SMALL },
  accessory: { width: 20, alignItems: 'center' },
});
