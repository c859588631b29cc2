import { act } from 'react';
import { AppRegistry, Text, View } from 'react-native';
import { CardTouchable, unspoken } from './CardTouchable';

it('takes its accessible name from hidden text, since the label differs from the visible text', () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  const rootTag = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent('card', () => () => (
    <CardTouchable label="Final, 31 minutes">
      <View {...unspoken}>
        <Text>31:00</Text>
      </View>
    </CardTouchable>
  ));
  act(() => void AppRegistry.runApplication('card', { rootTag }));
  const card = rootTag.querySelector('button');
  expect(card?.hasAttribute('aria-label')).toBe(false);
  for (const hidden of rootTag.querySelectorAll('[aria-hidden]')) hidden.remove();
  expect(card?.textContent).toBe('Final, 31 minutes');
});
