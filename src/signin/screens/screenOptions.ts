import type { ScreenOptions } from '#/platform/navigation/types';

export const passwordResetConfirmOptions: ScreenOptions = {
  topBar: { backButton: { visible: false } },
};

export const missingInformationOptions: ScreenOptions = {
  topBar: { visible: false },
  navigationBar: { visible: false },
};
