import { host } from '../index';
import { SideMenu } from './SideMenu';
import { StackView } from './StackView';
import { TabsView } from './TabsView';
import { useStaticScene } from './useStaticScene';

export function RootView() {
  const root = useStaticScene(host.tree.root);
  if (root?.stack) return <StackView key={root.key} stack={root.stack} />;
  if (!root?.tabs) return null;
  const tabs = <TabsView key={root.key} tabs={root.tabs} />;
  if (!root.drawer) return tabs;
  return (
    <SideMenu key={root.key} drawer={root.drawer}>
      {tabs}
    </SideMenu>
  );
}
