import { LoggerService } from '#/base/logging/LoggerService';
import { openLink } from '#/navigation/links/openLink';
import { useRealm } from '#/theme/RealmContext';
import { buildDefaultMarkdownStyles } from './buildDefaultMarkdownStyles';
import { defaultMarkdownRules } from './defaultMarkdownRules';
import { parseMarkdown } from './parseMarkdown';
import { renderMarkdown } from './renderMarkdown';
import type { MarkdownRules, MarkdownStyles } from './types';

interface MarkdownProps {
  children?: string;
  /** The screen above which links open; without it they do nothing. */
  componentId?: string;
  /** Each replaces the rule of its element. */
  rules?: MarkdownRules;
  /** Each replaces the style of its element as a whole. */
  style?: MarkdownStyles;
  /** Hands links to the system's browser. */
  useNativeOSBrowser?: boolean;
  /** Of each run of text. */
  numberOfLines?: number;
}

/** A text with markdown, in the realm's theme. */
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
  return renderMarkdown(
    parseMarkdown(children),
    { ...defaultMarkdownRules, ...rules },
    {
      styles: { ...buildDefaultMarkdownStyles(theme), ...style },
      onLinkPress: open,
      numberOfLines,
    },
  );
}
