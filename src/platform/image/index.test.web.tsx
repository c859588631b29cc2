import { act } from 'react';
import { AppRegistry } from 'react-native';
import { Image } from './index';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

it.each([
  ['https://vantor.example/a.png', 1],
  ['', 0],
  [undefined, 0],
])('draws a picture only where there is an address: %s', (uri, count) => {
  const rootTag = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent('picture', () => () => <Image source={{ uri }} />);
  act(() => void AppRegistry.runApplication('picture', { rootTag }));
  expect(rootTag.querySelectorAll('img')).toHaveLength(count);
});
