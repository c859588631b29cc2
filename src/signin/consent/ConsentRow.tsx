import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { Markdown } from '#/components/markdown/Markdown';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { toReadable } from '#/lib/colors/toReadable';
import { Switch } from '#/profiles/preferences/Switch';
import type { ConsentPromptField } from '#/session/authentication/types';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';

interface ConsentRowProps {
  componentId: string;
  field: ConsentPromptField;
  /** Undefined for a row without a switch. */
  value?: boolean;
  onChange(value: boolean): void;
  hasSeparator: boolean;
}

const REQUIRED_COLOR = toReadable(Style.ERROR_COLOR, Style.WHITE_COLOR);

const stripMarkdown = (text: string) =>
  text.replace(/\[([^\]]*)]\([^)]*\)/g, '$1').replace(/[*_#`]/g, '');

export function ConsentRow({ componentId, field, value, onChange, hasSeparator }: ConsentRowProps) {
  const theme = useRealm()?.theme;
  const text =
    [field.text, field.label].find(candidate => candidate && typeof candidate === 'string') ?? '';
  const isChoice = value !== undefined || field.fieldName.includes('checkbox');
  if (!isChoice && !text) return null;

  const primary = theme?.colors.primary ?? Style.BLACK_COLOR;
  const fontFamily = theme?.fonts.secondaryName;
  const body = { color: Style.BLACK_COLOR, fontFamily, fontSize: Style.FONT_SIZE_SMALL };
  return (
    <View style={[styles.row, hasSeparator && styles.separated]}>
      <View style={styles.texts} testID={isChoice ? undefined : TestIDs.CONSENT_MARKDOWN_CONTAINER}>
        <Markdown
          componentId={componentId}
          style={{
            body,
            bullet_list: body,
            link: {
              color: toReadable(primary, Style.WHITE_COLOR),
              textDecorationLine: 'underline',
            },
            paragraph: { ...body, lineHeight: 1.45 * Style.FONT_SIZE_SMALL },
          }}
          useNativeOSBrowser
        >
          {text}
        </Markdown>
        {isChoice && field.required && (
          <QORText style={[styles.required, { fontFamily }]} testID={TestIDs.CONSENT_ROW_REQUIRED}>
            {getLabel(LABELS.requiredField)}
          </QORText>
        )}
      </View>
      {value !== undefined && (
        <Switch
          accessibilityLabel={stripMarkdown(text)}
          ios_backgroundColor={Style.GREY_COLOR}
          onValueChange={onChange}
          style={styles.switch}
          testID={`${TestIDs.CONSENT_ROW_CHECKBOX}_${field.fieldName.toUpperCase()}`}
          trackColor={{ false: Style.MEDIUM_GREY_COLOR, true: primary }}
          value={value}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Style.GUTTER,
    paddingVertical: Style.GUTTER_SMALL,
  },
  separated: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#bbb' },
  texts: { flex: 1, alignItems: 'flex-start', gap: Style.GUTTER_XX_SMALL },
  required: { color: REQUIRED_COLOR, fontSize: Style.FONT_SIZE_SMALLER },
  switch: { alignSelf: 'center' },
});
