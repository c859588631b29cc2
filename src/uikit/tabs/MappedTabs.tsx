import { type ReactElement, useState } from 'react';
import { isText } from '../elements/guards';
import { pickProps } from '../elements/pickProps';
import { toRecords } from '../elements/toRecords';
import type { ElementProps } from '../elements/types';
import { TextBlock } from '../text/TextBlock';
import { Tabs } from './Tabs';

interface TabItem {
  id?: string | number;
  title?: string;
}

interface TabText {
  key: string | number;
  text: string;
  fontSizeMultiplier: number;
  fontWeight: 400 | 700;
}

type TabsAttributes = ElementProps<{
  items?: TabItem[];
  /** A series' seasons, which take precedence over `items`. */
  seasons?: { items?: TabItem[] };
  /** A host's own renderer for the tabs' texts. */
  components?: { textBlock?: (text: TabText) => ReactElement };
}>;

const renderTextBlock = ({ key, ...textProps }: TabText) => <TextBlock key={key} {...textProps} />;

/** Renders a page's tabs or series element. The selection is local: it emits no action. */
export function MappedTabs(props: TabsAttributes) {
  const { items, seasons, components } = pickProps(props);
  const [selectedIndex, setSelectedIndex] = useState(0);
  const renderText =
    typeof components?.textBlock === 'function' ? components.textBlock : renderTextBlock;
  const tabs = toRecords(seasons?.items ?? items)
    .filter(({ title }) => isText(title))
    .map(({ id, title }, index) =>
      renderText({
        key: isText(id) ? id : `tab-${index}`,
        text: String(title),
        fontSizeMultiplier: 1,
        fontWeight: index === selectedIndex ? 700 : 400,
      }),
    );
  if (tabs.length === 0) return null;
  return <Tabs items={tabs} onSelect={setSelectedIndex} selectedItemIndex={selectedIndex} />;
}
