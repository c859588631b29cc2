import { LoggerService } from '#/base/logging/LoggerService';
import { openLink } from '#/navigation/links/openLink';
import { FontScaleContext, READING_FONT_SCALE } from '#/text/FontScaleContext';
import { parseMarkdown } from '#/text/markdown/parseMarkdown';
import { renderMarkdown } from '#/text/markdown/renderMarkdown';
import type { MarkdownRules, MarkdownStyles } from '#/text/markdown/types';
import { useRealm } from '#/theme/RealmContext';
import { buildDefaultMarkdownStyles } from './buildDefaultMarkdownStyles';
import { defaultMarkdownRules } from './defaultMarkdownRules';

interface MarkdownProps {
  children?: string;
  /** The screen that links open from; without it, links do nothing. */
  componentId?: string;
  /** Overrides the render rule per element. */
  rules?: MarkdownRules;
  /** Replaces the style per element, without merging. */
  style?: MarkdownStyles;
  /** Opens links in the system browser. */
  useNativeOSBrowser?: boolean;
  /** Applies to each run of text. */
  numberOfLines?: number;
}

/** Renders Markdown in the realm's theme. */
export function Markdown({
  children = '',
  componentId,
  rules,
  style,
  useNativeOSBrowser = false,
  numberOfLines,
}: MarkdownProps) {
  const theme = useRealm()?.theme;
  const open = (link: string) => {
    if (!componentId) return;
    openLink(componentId, { link }, useNativeOSBrowser).catch(payload =>
      LoggerService.logError({ message: 'Markdown:openLink', payload }),
    );
  };
  return (
    <FontScaleContext value={READING_FONT_SCALE}>
      {renderMarkdown(
        parseMarkdown(children),
        { ...defaultMarkdownRules, ...rules },
        {
          styles: { ...buildDefaultMarkdownStyles(theme), ...style },
          onLinkPress: open,
          numberOfLines,
        },
      )}
    </FontScaleContext>
  );
}
