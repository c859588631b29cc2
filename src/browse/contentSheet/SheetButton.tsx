import type { ReactElement, Ref } from 'react';
import type { ViewInstance } from 'react-native';
import { Button } from '#/components/Button';
import { getLabel } from '#/labels/getLabel';
import type { LabelKey } from '#/labels/LABELS';
import { ButtonType } from '#/theme/ButtonType';

export const SHEET_ICON_SIZE = 22;

interface SheetButtonProps {
  icon: string | ReactElement;
  label: LabelKey;
  onPress?: () => void;
  ref?: Ref<ViewInstance>;
}

/** A sheet action with an icon and a label. */
export function SheetButton({ icon, label, onPress, ref }: SheetButtonProps) {
  return (
    <Button
      icon={icon}
      iconHeight={SHEET_ICON_SIZE}
      iconWidth={SHEET_ICON_SIZE}
      onPress={onPress}
      ref={ref}
      style={{ marginBottom: 0 }}
      text={getLabel(label)}
      type={ButtonType.INLINE_FLUSH}
    />
  );
}
