import { dispatch } from '#/base/store';
import { LanguageActions } from '#/labels/language/actions';
import { upcomingWidget } from '#/platform/widget';
import { setupTestSession } from '#/testing/setupTestSession';
import { WidgetManager } from './WidgetManager';

jest.mock('#/platform/widget', () => ({
  upcomingWidget: { setUpcomingEvents: jest.fn(), setLocalisation: jest.fn() },
}));

it("sends upcoming events and the app's translations to the widget", () => {
  setupTestSession();
  dispatch(LanguageActions.setAppLocale({ locale: 'fr' }));
  WidgetManager.setLocalisation();
  expect(upcomingWidget?.setLocalisation).toHaveBeenCalledWith(
    expect.objectContaining({ language: 'fr', region: 'US', isRtl: false }),
  );
  const event = { id: 7, type: 'LIVE', title: 'Final', startDate: 1000, thumbnailUrl: 'a.png' };
  WidgetManager.setUpcomingEvents([event]);
  expect(upcomingWidget?.setUpcomingEvents).toHaveBeenCalledWith([
    { id: '7', title: 'Final', startDate: '1000', endDate: '', thumbnailUrl: 'a.png' },
  ]);
});
