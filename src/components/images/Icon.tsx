import type { ReactElement } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { darken } from '#/lib/colors/darken';
import { Image } from '#/platform/image';
import type { ImageSource } from '#/platform/image/types';
import { textDirection } from '#/platform/textDirection';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { MAX_FONT_SCALE } from '#/text/FontScaleContext';
import { QORText } from '#/text/QORText';
import { Images } from '#/theme/images/Images';
import { findStoredIcon, iconStoreImages, iconStoreSVGs } from '#/theme/images/iconStore';
import { Style } from '#/theme/Style';
import { GlobalIcon } from '#/uikit/icons/GlobalIcon';
import { findGlyph } from '#/uikit/icons/glyphs/glyphs';
import { MappedIcon } from '#/uikit/icons/MappedIcon';
import { IconState } from '#/uikit/icons/vocabulary';
import { getImageSource } from './getImageSource';

export interface IconProps {
  /** A name in the icon set, a built-in image key, "live", or a short string to show as an icon. */
  icon: string;
  width?: number;
  height?: number;
  fill?: string;
  keepOriginalColors?: boolean;
  /** Applies to client-provided image icons. */
  tintColor?: string;
  variant?: IconState;
  /** In the shape that the label lookup returns. */
  accessibilityLabel?: { value?: string };
  style?: StyleProp<ViewStyle>;
  /** Applies to text rendered in place of an icon. */
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  allowTextTransformOnIcon?: boolean;
  /** Falls back to the UI kit for icons that the app doesn't have. */
  shouldFallbackToUIKit?: boolean;
  uikitProps?: Record<string, unknown>;
}

type ResolvedIconProps = Required<
  Pick<IconProps, 'icon' | 'width' | 'height' | 'fill' | 'variant'>
> &
  IconProps;

/** Directional icons, which are mirrored in RTL. */
const DIRECTED: ReadonlySet<string> = new Set(['ArrowRight', 'ArrowLeft', 'Logout']);

function renderImage(source: ImageSource, props: ResolvedIconProps, label?: string): ReactElement {
  const { width, height, tintColor } = props;
  return (
    <Image
      accessibilityLabel={label}
      accessible={Boolean(label)}
      resizeMode="contain"
      role={label ? 'img' : undefined}
      source={getImageSource({ source })}
      style={{ width, height }}
      tintColor={tintColor}
    />
  );
}

function renderStoredIcon(props: ResolvedIconProps): ReactElement | undefined {
  if (!SupportedFeatures.dynamic.enableGlobalIcons) return undefined;
  const { icon, variant, width, height, fill } = props;
  const label = props.accessibilityLabel?.value;
  const StoredIcon = findStoredIcon(iconStoreSVGs, icon, variant);
  if (StoredIcon) {
    const speech = { accessible: Boolean(label), accessibilityLabel: label, role: 'img' } as const;
    return <StoredIcon {...speech} fill={fill} height={height} width={width} />;
  }
  const source = findStoredIcon(iconStoreImages, icon, variant);
  return source === undefined ? undefined : renderImage(source, props, label);
}

function renderBuiltInIcon(props: ResolvedIconProps): ReactElement | undefined {
  const { icon, width, height, fill, keepOriginalColors } = props;
  const glyph = findGlyph(icon);
  if (glyph) {
    return (
      <GlobalIcon
        fill={keepOriginalColors ? undefined : fill}
        glyph={glyph}
        height={height}
        width={width}
      />
    );
  }
  const images: Record<string, unknown> = Images;
  const source = Object.hasOwn(images, icon) && icon !== 'tabIcons' ? images[icon] : undefined;
  return source
    ? renderImage(source as ImageSource, { ...props, tintColor: undefined })
    : undefined;
}

function getTextStyle(): TextStyle {
  return {
    color: Style.WHITE_COLOR,
    fontFamily: Style.ICON_TEXT_FONT_FAMILY,
    fontSize: Style.FONT_SIZE_SMALLER,
    textAlign: 'center',
    textAlignVertical: 'center',
  };
}

/** Renders an icon by name: a vector, an image or, failing both, the name as text. */
export function Icon({
  width = 24,
  height = 24,
  fill = Style.DEFAULT_ICON_COLOR,
  variant = IconState.NORMAL,
  ...rest
}: IconProps) {
  // Images, feature flags and text direction aren't props, so the React Compiler would cache their
  // first values.
  'use no memo';
  const props: ResolvedIconProps = { ...rest, width, height, fill, variant };
  const { icon, style, textStyle, testID } = props;
  const label = props.accessibilityLabel?.value;

  if (icon.toLowerCase() === 'live') {
    return (
      <View style={[styles.textBox, styles.liveBox, style]}>
        <Text
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={[getTextStyle(), textStyle]}
          testID={testID}
        >
          {getLabel(LABELS.live)}
        </Text>
      </View>
    );
  }

  const element = renderStoredIcon(props) ?? renderBuiltInIcon(props);
  if (element) {
    const isMirrored = textDirection.isRTL && DIRECTED.has(icon);
    return (
      <View
        accessibilityLabel={label}
        accessible={Boolean(label)}
        role={label ? 'img' : undefined}
        style={[styles.iconBox, style, isMirrored && styles.mirrored]}
        testID={testID}
      >
        {element}
      </View>
    );
  }
  if (props.shouldFallbackToUIKit && props.uikitProps) {
    return <MappedIcon {...props.uikitProps} accessibilityLabel={label} />;
  }
  return (
    <View style={[styles.textBox, style]}>
      <QORText
        accessibilityLabel={label}
        accessible={Boolean(label)}
        allowTextTransform={props.allowTextTransformOnIcon}
        style={[getTextStyle(), textStyle]}
        testID={testID}
      >
        {icon}
      </QORText>
    </View>
  );
}

const styles = StyleSheet.create({
  iconBox: { padding: 5 },
  textBox: {
    paddingHorizontal: Style.ICON_TEXT_INNER_PADDING_HORIZONTAL,
    paddingVertical: Style.ICON_TEXT_INNER_PADDING_VERTICAL,
    borderRadius: 3,
  },
  // Slightly darker than the error colour, for contrast with white text.
  liveBox: { backgroundColor: darken(Style.ERROR_COLOR, 0.1) },
  mirrored: { transform: [{ scaleX: -1 }] },
});
