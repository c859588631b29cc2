import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { getBackButton, getCloseButton } from '#/navigation/presets';
import type { ScreenOptions, ScreenProps } from '#/platform/navigation/types';
import { Style } from '#/theme/Style';

export const adobeProviderPromptOptions = (): ScreenOptions => ({
  topBar: { leftButtons: [getCloseButton()] },
});

export function adobeProviderSelectOptions({ navigationType }: ScreenProps): ScreenOptions {
  const isRoot = navigationType === 'root';
  return {
    topBar: {
      title: { text: uppercase(getLabel(LABELS.selectYourProvider)) },
      backButton: { visible: !isRoot },
      leftButtons: isRoot ? [getCloseButton()] : [],
    },
  };
}

export const adobeProviderBrowserLoginOptions = ({
  navigationType,
}: ScreenProps): ScreenOptions => ({
  topBar: {
    drawBehind: false,
    background: { color: Style.DARK_GREY_COLOR },
    leftButtons: [getBackButton()],
    rightButtons: navigationType === 'root' ? [] : [getCloseButton()],
  },
});
