import { act, type ComponentType } from 'react';
import { AppRegistry, type RootTag } from 'react-native';

/** Renders a component with react-native-web into an element of its own, which it returns. */
export function renderInPage(component: ComponentType): HTMLElement {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const page = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent('page', () => component);
  // React Native's types only know the root tags of phones.
  const rootTag = page as unknown as RootTag;
  act(() => AppRegistry.runApplication('page', { initialProps: {}, rootTag }));
  return page;
}
