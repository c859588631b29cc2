import type { TextStyle } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { extractNodeText } from '#/components/accessibility/extractNodeText';
import { MarkdownLink } from '#/components/markdown/MarkdownLink';
import { renderMarkdown } from '#/components/markdown/renderMarkdown';
import type { MarkdownRules } from '#/components/markdown/types';
import { useMarkdownParser } from '#/components/markdown/useMarkdownParser';
import { links } from '#/platform/links';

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
