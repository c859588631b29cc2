import type { HeartbeatState } from '#/content/heartbeats/types';
import { ElementType } from '#/uikit/elements/vocabulary';
import type { PageManager } from '../engine/PageManager';
import type { ViewPage } from '../view/types';
import { makeButtonTransformer } from './buttonTransformer';
import { transformCardList } from './cardListTransformer';
import { makeIconTransformer } from './iconTransformer';
import { makeProgressBarTransformer } from './progressBarTransformer';
import { formatTextBlock } from './textBlockTransformer';

/** The transformers of every page. They return copies: the elements belong to the store. */
export const CMSTransformers = {
  init(pageManager: PageManager, page?: ViewPage, heartbeats: HeartbeatState = {}): void {
    pageManager.setTransformers({
      [ElementType.BUTTON]: (element, transformers) =>
        makeButtonTransformer(element, transformers, undefined, heartbeats),
      [ElementType.CARD_LIST]: (element, transformers) =>
        transformCardList(element, transformers, page?.fallbackCards),
      [ElementType.ICON]: makeIconTransformer,
      [ElementType.PROGRESS_BAR]: (element, transformers) =>
        makeProgressBarTransformer(element, transformers, heartbeats),
      [ElementType.TEXT_BLOCK]: (element, transformers) => ({
        element: formatTextBlock(element, heartbeats),
        transformers,
      }),
    });
  },
};
