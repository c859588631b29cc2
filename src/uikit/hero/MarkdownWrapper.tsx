import type { TextStyle } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { links } from '#/platform/links';
import { extractNodeText } from '#/text/extractNodeText';
import { MarkdownLink } from '#/text/markdown/MarkdownLink';
import { renderMarkdown } from '#/text/markdown/renderMarkdown';
import type { MarkdownRules } from '#/text/markdown/types';
import { useMarkdownParser } from '#/text/markdown/useMarkdownParser';

interface MarkdownWrapperProps {
  content?: string;
  style?: TextStyle;
  /** Applies to each text run. */
  numberOfLines?: number;
}

function openLink(url: string): void {
  links.open(url).catch(payload => {
    LoggerService.logError({ message: 'MarkdownWrapper:openLink', payload });
  });
}

/** The text is untrusted: no images, and only https links open. */
const rules: MarkdownRules = {
  image: () => null,
  link: ({ index, href }, children) => (
    <MarkdownLink
      key={index}
      label={extractNodeText(children)}
      onPress={href?.startsWith('https://') ? () => openLink(href) : undefined}
      style={{ textDecorationLine: 'underline' }}
    >
      {children}
    </MarkdownLink>
  ),
};

/** Renders markdown in a single text style. */
export function MarkdownWrapper({ content, style, numberOfLines }: MarkdownWrapperProps) {
  const parse = useMarkdownParser();
  if (!content) return null;
  return renderMarkdown(parse(content), rules, { styles: { body: style }, numberOfLines });
}
