import { screen } from '@testing-library/react-native';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestApp } from '#/testing/setupTestApp';
import { AddToCalendarButton } from './AddToCalendarButton';

test('the caption is readable on a bright brand colour', () => {
  const app = setupTestApp();
  Object.assign(Object(DependencyManager.getRealmData()?.theme.colors), { primary: '#ffb81c' });
  app.render(<AddToCalendarButton calendarEvent={{ eventId: 1, startDate: 0 }} primary />);
  expect(screen.getByText('Add to Calendar')).toHaveStyle({ color: '#000000' });
});
