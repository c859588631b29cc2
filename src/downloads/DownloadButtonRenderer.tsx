import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/Button';
import { StyledButton } from '#/components/StyledButton';
import { Touchable } from '#/components/Touchable';
import { ButtonType as AppButtonType } from '#/theme/ButtonType';
import { Style } from '#/theme/Style';
import { ButtonType as KitButtonType } from '#/uikit/buttons/ButtonType';

export const ButtonType = { ICON: 'icon' } as const;

interface DownloadButtonRendererProps {
  accessibilityLabel: string;
  'aria-disabled': boolean;
  /** `ButtonType.ICON`, the app's `INLINE_FLUSH`, or one of the UI kit's button types. */
  buttonType?: string;
  content: ReactElement;
  containerSize: number;
  isCompact?: boolean;
  onPress: () => void;
  testID: string;
  /** Not shown by the icon button. */
  text: string;
}

/** Renders the download button as a small disc or as a labelled button. */
export function DownloadButtonRenderer({
  buttonType = ButtonType.ICON,
  content,
  containerSize,
  isCompact,
  text,
  ...button
}: DownloadButtonRendererProps) {
  if (buttonType === AppButtonType.INLINE_FLUSH) {
    return <Button {...button} icon={content} text={text} type={buttonType} />;
  }
  if (buttonType !== ButtonType.ICON) {
    // Server-driven pages can name any type.
    const type = Object.values(KitButtonType).find(known => known === buttonType);
    return (
      <StyledButton
        {...button}
        beforeElement={content}
        icon={content}
        isCompact={isCompact}
        text={text}
        type={type}
      />
    );
  }
  const size = { width: containerSize, height: containerSize, borderRadius: containerSize / 2 };
  return (
    <Touchable {...button} hitSlop={Style.touchSlop(containerSize, 10)} style={[styles.disc, size]}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  disc: {
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
    margin: Style.GUTTER_XX_SMALL,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
