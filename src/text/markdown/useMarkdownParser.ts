import { parseMarkdown } from './parseMarkdown';

export const useMarkdownParser = () => parseMarkdown;
