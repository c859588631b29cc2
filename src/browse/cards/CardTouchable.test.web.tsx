import { Text, View } from 'react-native';
import { renderInPage } from '#/testing/renderInPage';
import { CardTouchable, unspoken } from './CardTouchable';

it('takes its accessible name from hidden text, since the label differs from the visible text', () => {
  const rootTag = renderInPage(() => (
    <CardTouchable label="Final, 31 minutes">
      <View {...unspoken}>
        <Text>31:00</Text>
      </View>
    </CardTouchable>
  ));
  const card = rootTag.querySelector('button');
  expect(card?.hasAttribute('aria-label')).toBe(false);
  for (const hidden of rootTag.querySelectorAll('[aria-hidden]')) hidden.remove();
  expect(card?.textContent).toBe('Final, 31 minutes');
});
