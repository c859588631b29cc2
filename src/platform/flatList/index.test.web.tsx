import { act } from 'react';
import { AppRegistry, Text } from 'react-native';
import { FlatList } from './index.web';

it('adds no blocking wheel listener', () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const listen = jest.spyOn(HTMLElement.prototype, 'addEventListener');
  const rootTag = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent('list', () => () => (
    <FlatList data={['One']} renderItem={({ item }) => <Text>{item}</Text>} />
  ));
  act(() => void AppRegistry.runApplication('list', { rootTag }));
  expect(rootTag.textContent).toBe('One');
  const wheel = listen.mock.calls.filter(([type], call) => {
    const element = listen.mock.contexts[call] as unknown as HTMLElement;
    return type === 'wheel' && element !== rootTag;
  });
  expect(wheel).toEqual([]);
});
