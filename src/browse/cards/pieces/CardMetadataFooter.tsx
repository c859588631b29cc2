import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Style } from '#/theme/Style';
import { CardTitle } from './CardTitle';

interface CardMetadataFooterProps {
  width: number;
  /** Without a height, the footer isn't rendered. */
  height?: number;
  title?: string;
  /** Empty entries take up no space. */
  badges?: readonly ReactNode[];
  half?: boolean;
}

/** The metadata below the artwork. Hidden from screen readers, since the card's label covers it. */
export function CardMetadataFooter({
  width,
  height,
  title,
  badges,
  half,
}: CardMetadataFooterProps) {
  if (!height) return null;
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.footer, { width, height }]}
    >
      {!!title && (
        <CardTitle
          containerStyle={styles.title}
          half={half}
          numberOfLines={Style.STACKED_METADATA_TITLE_NUMBER_OF_LINES}
          title={title}
        />
      )}
      {!!badges?.length && <View style={styles.badges}>{badges}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { overflow: 'hidden', paddingTop: Style.GUTTER_X_SMALL },
  title: { marginBottom: Style.GUTTER_XX_SMALL },
  badges: { flexDirection: 'row', gap: Style.GUTTER_X_SMALL },
});
