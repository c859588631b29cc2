import { MappedButton } from '#/uikit/buttons/MappedButton';
import { MappedButtonList } from '#/uikit/buttons/MappedButtonList';
import { MappedCard } from '#/uikit/cards/MappedCard';
import { ElementType } from '#/uikit/elements/vocabulary';
import { MappedIcon } from '#/uikit/icons/MappedIcon';
import { MappedImage } from '#/uikit/images/MappedImage';
import { MappedImageBackground } from '#/uikit/images/MappedImageBackground';
import { MappedTextBlock } from '#/uikit/text/MappedTextBlock';
import type { ElementComponent } from './types';

/** The UI kit adapter for each element type; types without one aren't rendered. */
export const DEFAULT_COMPONENTS: Readonly<Record<string, ElementComponent>> = {
  /** Rows are rendered by their parent lists. */
  [ElementType.BUCKET]: () => null,
  [ElementType.BUTTON]: MappedButton,
  [ElementType.BUTTON_LIST]: MappedButtonList,
  [ElementType.CARD]: MappedCard,
  [ElementType.ICON]: MappedIcon,
  [ElementType.IMAGE]: MappedImage,
  [ElementType.IMAGE_BACKGROUND]: MappedImageBackground,
  [ElementType.TEXT_BLOCK]: MappedTextBlock,
  textblock: MappedTextBlock,
};
