import { StyleSheet, View } from 'react-native';
import { ActionSheetTextInputComponent } from '#/components/sheets/ActionSheetTextInputComponent';
import type { SheetProps } from '#/components/sheets/types';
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
export function ActionSheetTextInput({ value, resolve, ...inputs }: ActionSheetTextInputProps) {
  const backgroundColor = useSurfaceColor();
  const save = (text: string) => {
    resolve(text.trim());
    inputs.dismiss();
  };
  return (
    <View style={[styles.body, { backgroundColor }]}>
      <ActionSheetTextInputComponent
        actionButtonText={inputs.actionButtonText}
        dismiss={inputs.dismiss}
        input={value}
        maxLength={inputs.maxLength}
        onButtonPress={save}
        showLetterCount={inputs.showLetterCount}
        title={inputs.title}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  body: {
    padding: Style.ACTION_SHEET_PADDING,
    paddingBottom: Style.ACTION_SHEET_PADDING_BOTTOM,
  },
});
