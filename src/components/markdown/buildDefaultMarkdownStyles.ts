import { hexToRGBA } from '#/lib/colors/hexToRGBA';
import { toReadable } from '#/lib/colors/toReadable';
import { textDirection } from '#/platform/textDirection';
import type { RealmTheme } from '#/realm/types';
import type { MarkdownStyles } from '#/text/markdown/types';
import { Style } from '#/theme/Style';

const veil = hexToRGBA(Style.WHITE_COLOR, 0.1);
const line = hexToRGBA(Style.WHITE_COLOR, 0.3);
const block = {
  marginBottom: Style.GUTTER_SMALL,
  padding: Style.GUTTER_SMALL,
  borderWidth: 1,
  borderColor: line,
  borderRadius: Style.BORDER_RADIUS,
  backgroundColor: veil,
};

/** The default Markdown styles for the realm's theme. */
export function buildDefaultMarkdownStyles(
  theme: Pick<RealmTheme, 'colors' | 'fonts'> | undefined,
): MarkdownStyles {
  const writingDirection = textDirection.isRTL ? 'rtl' : 'ltr';
  const heading = {
    writingDirection,
    marginBottom: Style.GUTTER_SMALL,
    fontFamily: theme?.fonts.primaryName,
  } as const;
  return {
    body: { writingDirection, color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE_SMALL },
    paragraph: {
      writingDirection,
      marginTop: 0,
      marginBottom: Style.GUTTER_SMALL,
      color: Style.GREY_COLOR,
      fontFamily: undefined,
      textAlign: 'center',
    },
    heading1: { ...heading, fontSize: Style.FONT_SIZE_BIGGER, textAlign: 'center' },
    heading2: { ...heading, fontSize: 24 },
    heading3: { ...heading, fontSize: Style.FONT_SIZE_TITLE },
    heading4: { ...heading, fontSize: Style.FONT_SIZE },
    heading5: { ...heading, fontSize: 13 },
    heading6: { ...heading, fontSize: 11 },
    bullet_list: { writingDirection, marginBottom: Style.GUTTER_SMALL, color: Style.WHITE_COLOR },
    ordered_list: { marginBottom: Style.GUTTER_SMALL },
    // Offsets the icon's built-in padding so that it aligns with the text.
    bullet_list_icon: { marginStart: -5, marginVertical: -5, marginEnd: 1 },
    ordered_list_icon: { marginEnd: Style.GUTTER_X_SMALL, lineHeight: 16 },
    list_item: { writingDirection, minWidth: '100%', marginBottom: Style.GUTTER_X_SMALL },
    link: {
      writingDirection,
      color: theme && toReadable(theme.colors.primary, theme.colors.background),
      textDecorationLine: 'underline',
    },
    code_inline: {
      paddingHorizontal: Style.GUTTER_X_SMALL,
      paddingVertical: Style.GUTTER_XX_SMALL,
      borderRadius: 5,
      backgroundColor: hexToRGBA(Style.WHITE_COLOR, 0.9),
      color: Style.BLACK_COLOR,
    },
    code_block: block,
    fence: block,
    blockquote: {
      marginBottom: Style.GUTTER_SMALL,
      paddingStart: Style.GUTTER_SMALL,
      borderStartWidth: 3,
      borderStartColor: line,
    },
    table: { ...block, padding: 0, borderRadius: 0, borderRightWidth: 0, borderBottomWidth: 0 },
    tr: { borderBottomWidth: 1, borderBottomColor: line },
    th: { borderRightWidth: 1, borderRightColor: line },
    td: { borderRightWidth: 1, borderRightColor: line },
  };
}
