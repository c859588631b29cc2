import { navigationBar } from '#/navigation/navigationBar';
import { getBackButton } from '#/navigation/presets';
import type { ScreenOptions } from '#/platform/navigation/types';
import { Style } from '#/theme/Style';

export const webBrowserOptions = (): ScreenOptions => ({
  topBar: {
    visible: true,
    drawBehind: false,
    title: navigationBar.getTitle(),
    background: { color: Style.DARK_GREY_COLOR },
    leftButtons: [getBackButton()],
  },
});
