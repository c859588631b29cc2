import { View } from 'react-native';
import type { Tabs } from '../core/Tabs';
import { fill } from './fill';
import { Layer } from './Layer';
import { StackView } from './StackView';
import { TabBar } from './TabBar';
import { useStaticScene } from './useStaticScene';

/** One stack per tab, mounted lazily when the tab is first selected. */
export function TabsView({ tabs }: { tabs: Tabs }) {
  const state = useStaticScene(tabs);
  return (
    <View style={fill}>
      {tabs.stacks.map(
        stack =>
          state.opened.has(stack) && (
            <Layer
              key={stack.key}
              isVisible={stack === tabs.stacks[state.selected]}
              isActive={stack === tabs.stacks[state.selected]}
            >
              <StackView stack={stack} />
            </Layer>
          ),
      )}
      <TabBar tabs={tabs} />
    </View>
  );
}
