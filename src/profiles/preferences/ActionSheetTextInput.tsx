import { StyleSheet, View } from 'react-native';
import { ActionSheetTextInputComponent } from '#/components/sheets/ActionSheetTextInputComponent';
import type { SheetProps } from '#/components/sheets/types';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';

interface ActionSheetTextInputProps extends Pick<SheetProps, 'dismiss'> {
  title?: string;
  /** The initial text. */
  value: string;
  maxLength: number;
  showLetterCount?: boolean;
  actionButtonText: string;
  resolve: (text: string) => void;
}

/** Prompts for a short text and resolves with it, trimmed. */
export function ActionSheetTextInput({ value, resolve, ...props }: ActionSheetTextInputProps) {
  const backgroundColor = useSurfaceColor();
  const { bottom } = useSafeAreaInsets();
  const save = (text: string) => {
    resolve(text.trim());
    props.dismiss();
  };
  return (
    <View
      style={[
        styles.body,
        { backgroundColor, paddingBottom: Math.max(bottom, Style.GUTTER_SMALL) },
      ]}
    >
      <ActionSheetTextInputComponent
        actionButtonText={props.actionButtonText}
        dismiss={props.dismiss}
        input={value}
        maxLength={props.maxLength}
        onButtonPress={save}
        showLetterCount={props.showLetterCount}
        title={props.title}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { padding: Style.ACTION_SHEET_PADDING },
});
