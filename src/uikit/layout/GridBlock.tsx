import { Platform, View, type ViewStyle } from 'react-native';
import { type BuiltElement, toElements } from '../elements/builtElements';
import { parseToNumber } from '../elements/parseToNumber';
import { useTheme } from '../theme/ThemeProvider';

export interface GridBlockProps
  extends Pick<
    ViewStyle,
    | 'flexWrap'
    | 'flexDirection'
    | 'minHeight'
    | 'maxWidth'
    | 'marginEnd'
    | 'marginTop'
    | 'marginBottom'
    | 'paddingTop'
    | 'paddingBottom'
    | 'paddingStart'
    | 'paddingEnd'
    | 'borderRadius'
    | 'backgroundColor'
  > {
  elements?: readonly (BuiltElement | null | undefined | false)[];
  /** "vertical" for a column; anything else is a wrapping row. */
  type?: string;
  /** CSS values of `align-items` and `justify-content`. */
  align?: string;
  justify?: string;
  /** "fill" gives every child the full width. */
  elementWidth?: string;
  elementPaddingTop?: number;
  gap?: number;
  /** A CSS border shorthand, such as "1px solid white". */
  borderInlineEnd?: string;
}

/** Native only knows the `flex-` forms of CSS's "start" and "end". */
const toFlexValue = (value: string) =>
  value === 'start' || value === 'end' ? `flex-${value}` : value;

/** Native has no border shorthand. */
function parseEndBorder(shorthand: string): ViewStyle {
  const parts: string[] = shorthand.match(/[^\s(]+(?:\([^)]*\))?/g) ?? [];
  if (parts.includes('none')) return {};
  const width = parts.find(part => /^[\d.]/.test(part));
  const borderStyle = (['solid', 'dashed', 'dotted'] as const).find(name => parts.includes(name));
  return {
    borderEndWidth: Number.parseFloat(width ?? '') || 0,
    borderEndColor: parts.find(part => part !== width && part !== borderStyle),
    borderStyle,
  };
}

/** Lays out elements in a wrapping row or a column. */
export function GridBlock({
  elements = [],
  type,
  align,
  justify,
  flexWrap,
  flexDirection,
  elementWidth,
  elementPaddingTop,
  gap,
  minHeight,
  maxWidth,
  borderInlineEnd,
  ...boxStyle
}: GridBlockProps) {
  const theme = useTheme();
  if (elements.length === 0) return null;
  const isColumn = type === 'vertical';
  const spacing = gap ?? (isColumn ? 0 : theme.gap / 2);
  const children = toElements(elements);
  const container: ViewStyle = {
    width: '100%',
    flexShrink: 1,
    flexDirection: flexDirection ?? (isColumn ? 'column' : 'row'),
    flexWrap: flexWrap ?? (isColumn ? 'nowrap' : 'wrap'),
    justifyContent: toFlexValue(justify || 'start') as ViewStyle['justifyContent'],
    alignItems: toFlexValue(align || 'center') as ViewStyle['alignItems'],
    minHeight: minHeight || undefined,
    maxWidth: maxWidth || undefined,
    gap: Platform.isTV ? 0 : spacing,
  };
  const tvMargin = isColumn ? { marginBottom: spacing } : { marginEnd: spacing };

  return (
    <View style={[container, boxStyle, !!borderInlineEnd && parseEndBorder(borderInlineEnd)]}>
      {children.map((child, index) => {
        const { $type, style } = child.props.data ?? {};
        const isFullWidth = style?.['fullWidth'] === true || elementWidth === 'fill';
        const wrapper: ViewStyle = {
          paddingTop: elementPaddingTop ?? theme.gap / 4,
          flexShrink: parseToNumber(style?.['flexShrink']) ?? 1,
          width: isFullWidth ? '100%' : undefined,
          // Without a limit, a long text in a column overflows instead of wrapping.
          maxWidth: '100%',
        };
        return (
          <View
            key={`${child.key ?? index}-${$type}`}
            style={[wrapper, Platform.isTV && index < children.length - 1 && tvMargin]}
          >
            {child}
          </View>
        );
      })}
    </View>
  );
}
