import { QORText, type QORTextProps } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface ControlTextProps extends QORTextProps {
  isBold?: boolean;
}

/** Text over the video, in the realm's font. */
export function ControlText({ isBold = false, style, ...textProps }: ControlTextProps) {
  const fonts = useRealm()?.theme.fonts;
  const fontFamily = isBold ? fonts?.secondaryBoldName : fonts?.secondaryName;
  return <QORText {...textProps} style={[{ color: Style.WHITE_COLOR, fontFamily }, style]} />;
}
