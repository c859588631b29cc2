import { useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { retryEvent } from '#/base/retryEvent';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import type { RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { OFFLINE_DOWNLOADS_NO_RESULTS, OFFLINE_NO_RESULTS } from '#/downloads/offlineNoResults';
import { DownloadSelectors } from '#/downloads/selectors';
import { getLabel, hasLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { Image } from '#/platform/image';
import type { ImageSource } from '#/platform/image/types';
import { SafeAreaView } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { Images } from '#/theme/images/Images';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { Button } from './Button';
import { Icon } from './images/Icon';

interface NoResultsContent {
  /** A label key, or literal text with `ignoreTranslation`. The same applies to `description`. */
  title?: string;
  description?: string;
  /** The name of a tab icon image, else of an icon in the icon set. */
  icon?: string;
  iconImageSource?: ImageSource;
  isSmallIcon?: boolean;
  action?: () => void;
  actionText?: string;
  ignoreTranslation?: boolean;
  style?: StyleProp<ViewStyle>;
}

export interface NoResultsProps extends NoResultsContent {
  /** Shows the offline message instead while the device is offline. */
  showOffline?: boolean;
  /** Links to downloads while offline, if there are any. */
  showDownloads?: boolean;
  isFullScreen?: boolean;
}

const MUTED = hexToRGBA(Style.WHITE_COLOR, 0.6);
const TEXT_WIDTH = 300;

const translate = (key?: string): string => (hasLabel(key) ? getLabel(key) : '');

function NoResultsIcon({ icon, iconImageSource, isSmallIcon = false }: NoResultsContent) {
  const size = isSmallIcon ? 50 : 75;
  const tabIcons: Partial<Record<string, ImageSource>> = Images.tabIcons;
  const image = iconImageSource ?? (icon && Object.hasOwn(tabIcons, icon) ? tabIcons[icon] : null);
  if (image) {
    return (
      <Image
        resizeMode="contain"
        source={image}
        style={{ width: size, height: size }}
        tintColor={MUTED}
      />
    );
  }
  return icon ? <Icon fill={MUTED} height={size} icon={icon} width={size} /> : null;
}

/** Empty state: an explanation and an optional action. */
export function NoResults({
  showOffline = true,
  showDownloads = true,
  isFullScreen = true,
  ...ownContent
}: NoResultsProps) {
  const { height } = useWindowDimensions();
  const fonts = useRealm()?.theme.fonts;
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const [getDownloads] = useState(DownloadSelectors.makeGetData);
  const hasDownloads = useSelector((state: RootState) => getDownloads(state).length > 0);

  const offlineContent = {
    ...(showOffline && OFFLINE_NO_RESULTS),
    ...(showDownloads && hasDownloads && OFFLINE_DOWNLOADS_NO_RESULTS),
  };
  const content: NoResultsContent = { ...ownContent, ...(isOffline && offlineContent) };
  // The offline strings are always label keys, even with `ignoreTranslation`.
  const isLabel = !content.ignoreTranslation || (isOffline && 'title' in offlineContent);
  const { action, actionText = LABELS.retryButton, isSmallIcon } = content;
  const title = isLabel
    ? translate(content.title) || getLabel(LABELS.noContentAvailable)
    : content.title;
  const description = isLabel ? translate(content.description) : content.description;
  const isRetry = actionText === LABELS.retryButton;

  return (
    <SafeAreaView
      testID={TestIDs.NO_RESULTS}
      style={[styles.container, isFullScreen && { minHeight: 0.7 * height }, content.style]}
    >
      <NoResultsIcon {...content} />
      {!!title && (
        <QORText
          allowTextTransform
          style={[
            styles.text,
            styles.title,
            { fontFamily: fonts?.primaryName },
            isSmallIcon && { fontSize: Style.FONT_SIZE_SMALLER },
          ]}
        >
          {title}
        </QORText>
      )}
      {!!description && (
        <QORText
          style={[
            styles.text,
            styles.description,
            { fontFamily: fonts?.secondaryName },
            isSmallIcon && { fontSize: Style.FONT_SIZE_SMALLEST },
          ]}
        >
          {description}
        </QORText>
      )}
      {action && (
        <Button
          onPress={() => {
            action();
            if (isRetry) retryEvent.emit();
          }}
          style={styles.button}
          text={getLabel(actionText)}
          type={isRetry ? ButtonType.SECONDARY : ButtonType.PRIMARY}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  container: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 2 * Style.CONTENT_PADDING,
    paddingVertical: Style.GUTTER_BIG,
  },
  text: { maxWidth: TEXT_WIDTH, paddingTop: Style.PADDING, textAlign: 'center' },
  title: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE },
  description: { color: MUTED, fontSize: Style.FONT_SIZE_SMALLER },
  button: { marginTop: Style.PADDING + Style.GUTTER },
});
