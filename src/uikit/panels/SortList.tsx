import { useTheme } from '../theme/ThemeProvider';
import { Viewport } from '../theme/vocabulary';
import { Panel } from './Panel';
import { type SortItem, SortOption } from './SortOption';
import type { PanelProps } from './types';

interface SortListProps extends PanelProps {
  options?: readonly SortItem[];
  onAction?: (sortItem: SortItem) => void;
  shouldShowSortPanel?: boolean;
  closePanels?: () => void;
}

/** The sort panel. It keeps no selection: the page says which option is active. */
export function SortList({
  options = [],
  onAction,
  shouldShowSortPanel,
  closePanels,
  ...panelProps
}: SortListProps) {
  const { viewport, gap } = useTheme();
  const isMobile = viewport === Viewport.MOBILE;
  if (!isMobile && !shouldShowSortPanel) return null;
  return (
    <Panel
      {...panelProps}
      isVisible={shouldShowSortPanel}
      onClose={closePanels}
      style={[{ minWidth: 230, gap }, isMobile && { width: '100%', paddingVertical: 40 }]}
    >
      {options.map((option, index) => (
        <SortOption
          handleSort={onAction}
          // biome-ignore lint/suspicious/noArrayIndexKey: two options may have the same text.
          key={`${option.text}-${index}`}
          shouldShowSortPanel={shouldShowSortPanel}
          sortItem={option}
        />
      ))}
    </Panel>
  );
}
