import { featureChunk } from '#/base/featureChunk';
import { useObservable } from '#/lib/useObservable';
import { parseAsPlainText } from './parseAsPlainText';

/** The parser is in the feature chunk. Until that arrives, text is shown without formatting. */
export function useMarkdownParser() {
  const { module } = useObservable(featureChunk.state);
  return module?.getMarkdownParser() ?? parseAsPlainText;
}
