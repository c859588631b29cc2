import { Text } from 'react-native';
import { renderInPage } from '#/testing/renderInPage';
import { FlatList } from './index.web';

it('adds no blocking wheel listener', () => {
  const listen = jest.spyOn(HTMLElement.prototype, 'addEventListener');
  const rootTag = renderInPage(() => (
    <FlatList data={['One']} renderItem={({ item }) => <Text>{item}</Text>} />
  ));
  expect(rootTag.textContent).toBe('One');
  const wheel = listen.mock.calls.filter(([type], call) => {
    const element = listen.mock.contexts[call] as unknown as HTMLElement;
    return type === 'wheel' && element !== rootTag;
  });
  expect(wheel).toEqual([]);
});
