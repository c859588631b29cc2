import { render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { setupTestApp } from '#/testing/setupTestApp';
import type { ElementProps } from '#/uikit/elements/types';
import { CardCell } from './CardCell';

const Card = (_props: Partial<ElementProps>) => null;

it("announces a card's texts, then that it is live and locked", () => {
  setupTestApp();
  const content = [
    { $type: 'textBlock', attributes: { text: 'Sapporo' } },
    { $type: 'liveIndicator', attributes: { duration: '8:00 AM' } },
  ];
  const header = [{ $type: 'imageOverlay', attributes: { accessLevel: 'DENIED' } }];
  const data = { $type: 'card', attributes: { content, header } };
  render(<CardCell card={createElement(Card, { data })} />);
  expect(screen.getByRole('button').props.accessibilityLabel).toBe(
    'Sapporo, Live, 8:00 AM, Content locked',
  );
});
