import { StyleSheet } from 'react-native';
import { Badge } from '#/components/badges/Badge';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { QORText } from '#/text/QORText';
import { Style } from '#/theme/Style';
import { createCardStyles, useCardTheme } from '../cardTheme';
import type { CardBadgeProps } from './LiveBadge';

const getStyles = createCardStyles(({ fonts }) =>
  StyleSheet.create({
    text: {
      marginEnd: Style.GUTTER_X_SMALL,
      color: Style.TEXT_COLOR,
      fontFamily: fonts.secondaryName,
      fontSize: Style.FONT_SIZE_SMALLER,
    },
  }),
);

export function AudioOnlyBadge(props: CardBadgeProps) {
  const styles = getStyles(useCardTheme());
  return (
    <Badge {...props} icon="AudioOnly" iconSize={Style.FONT_SIZE_SMALLER} secondary>
      <QORText style={styles.text}>{uppercase(getLabel(LABELS.audioOnlyBadge))}</QORText>
    </Badge>
  );
}
