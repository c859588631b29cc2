import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '#/lib/colors/Colors';
import { isRecord } from '#/lib/isRecord';
import { useAnnouncement } from '#/platform/announcement';
import { QORText, type QORTextProps } from '#/text/QORText';
import { isNumber, isString, isText } from '../elements/guards';
import { pickValid } from '../elements/pickProps';
import { Info } from '../icons/artwork/Info';
import { createThemedStyles } from '../styling/createThemedStyles';
import { useTheme } from '../theme/ThemeProvider';
import { Viewport } from '../theme/vocabulary';
import type { PartSettings } from './reviewFormState';

export interface FieldProps {
  errorMessage?: string;
  isErrorVisible?: boolean;
  /** The page's settings for the three texts. */
  errorProps?: PartSettings;
  labelProps?: PartSettings;
  bottomLabelProps?: PartSettings;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

interface FieldContainerProps extends FieldProps {
  /** Both may come from the page; only strings are shown. */
  labelText?: unknown;
  bottomLabelText?: unknown;
  isRating?: boolean;
  children?: ReactNode;
}

const TEXT_GUARDS = {
  fontSizeMultiplier: isNumber,
  numberOfLines: isNumber,
  style: isRecord,
  testID: isString,
};

const getStyles = createThemedStyles(({ fonts, viewport }) => {
  const isMobile = viewport === Viewport.MOBILE;
  const text = { color: Colors.GREY_LIGHT, fontFamily: fonts.secondaryName, fontSize: 14 };
  return {
    rating: {
      gap: 10,
      maxWidth: 300,
      ...(isMobile
        ? { alignItems: 'flex-start', width: '100%' }
        : { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' }),
    },
    field: { gap: 10 },
    label: text,
    footer: { flexDirection: 'row', alignItems: 'center', gap: 10 },
    error: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4 },
    errorIcon: { transform: [{ rotate: '180deg' }] },
    errorText: { ...text, flexShrink: 1, color: Colors.WHITE },
    bottomLabel: { ...text, marginStart: 'auto', fontSize: isMobile ? 12 : 14 },
  };
});

function FieldText({ settings, style, ...textProps }: QORTextProps & { settings?: PartSettings }) {
  const { paragraphFontSize } = useTheme();
  const { fontSizeMultiplier, ...pageProps } = pickValid<{
    fontSizeMultiplier: number;
    style: TextStyle;
  }>(settings, TEXT_GUARDS);
  const size = !!fontSizeMultiplier && { fontSize: fontSizeMultiplier * paragraphFontSize };
  return <QORText {...textProps} {...pageProps} style={[style, size, pageProps.style]} />;
}

/** A review form field with its label above, and its error and bottom label below. */
export function ReviewFormFieldContainer({
  labelText,
  bottomLabelText,
  errorMessage,
  isErrorVisible = true,
  errorProps,
  labelProps,
  bottomLabelProps,
  isRating = false,
  style,
  testID,
  children,
}: FieldContainerProps) {
  const styles = getStyles(useTheme());
  const hasError = isErrorVisible && !!errorMessage;
  useAnnouncement(hasError ? errorMessage : '', 'assertive');
  const hasBottomLabel = isText(bottomLabelText) && bottomLabelText !== '';
  return (
    <View style={[isRating ? styles.rating : styles.field, style]}>
      {isText(labelText) && labelText !== '' && (
        <FieldText settings={labelProps} style={styles.label}>
          {labelText}
        </FieldText>
      )}
      {children}
      {(hasError || hasBottomLabel) && (
        <View style={styles.footer}>
          {hasError && (
            <View style={styles.error}>
              <View style={styles.errorIcon}>
                <Info color={Colors.RED} height={18} width={18} />
              </View>
              <FieldText
                aria-live="assertive"
                role="alert"
                settings={errorProps}
                style={styles.errorText}
                testID={testID && `${testID}-error`}
              >
                {errorMessage}
              </FieldText>
            </View>
          )}
          {hasBottomLabel && (
            <FieldText settings={bottomLabelProps} style={styles.bottomLabel}>
              {bottomLabelText}
            </FieldText>
          )}
        </View>
      )}
    </View>
  );
}
