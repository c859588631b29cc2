import { FightText } from '#/athletes/components/FightText';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';

export function LiveNow() {
  return (
    <FightText
      align="center"
      color={Style.ERROR_COLOR}
      size={Style.FONT_SIZE_SMALL}
      testID="LIVE_NOW"
      variant="title"
    >
      {getLabel(LABELS.liveNow)}
    </FightText>
  );
}
