import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '#/components/images/Icon';
import { Touchable, type TouchableProps } from '#/components/Touchable';
import type { AuthenticationProvider } from '#/session/types';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

export const PROVIDER_OPTIONS_HEIGHT = 48;
const PROVIDER_ICON_SIZE = 24;

/** The props of every entry in `ProviderOptions`. */
export interface OptionProps {
  componentId: string;
  provider: AuthenticationProvider;
}

interface ProviderOptionProps extends Omit<TouchableProps, 'children' | 'style'> {
  text: string;
  /** An icon name or an element. */
  icon?: ReactNode;
}

/** The button that all sign-in options share. */
export function ProviderOption({ text, icon, ...touchableProps }: ProviderOptionProps) {
  const fontFamily = useRealm()?.theme.fonts.secondaryBoldName;
  return (
    <Touchable
      accessibilityLabel={text}
      activeOpacity={0.7}
      {...touchableProps}
      style={styles.button}
    >
      {typeof icon === 'string' ? (
        <Icon
          fill={Style.BLACK_COLOR}
          height={PROVIDER_ICON_SIZE}
          icon={icon}
          width={PROVIDER_ICON_SIZE}
        />
      ) : (
        icon
      )}
      <QORText numberOfLines={2} style={[styles.text, { fontFamily }]}>
        {text}
      </QORText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Style.GUTTER_X_SMALL,
    minHeight: PROVIDER_OPTIONS_HEIGHT,
    paddingHorizontal: Style.GUTTER_SMALL,
    borderRadius: Style.BORDER_RADIUS,
    backgroundColor: Style.WHITE_COLOR,
  },
  text: { flexShrink: 1, color: Style.BLACK_COLOR, fontSize: Style.FONT_SIZE, textAlign: 'center' },
});
