import type { ComponentType } from 'react';
import {
  LLPollWidget,
  LLPredictionFollowUpWidget,
  LLPredictionWidget,
  LLQuizWidget,
} from '../engagement/widgets/choiceWidgets';
import { LLAlertWidget } from '../engagement/widgets/LLAlertWidget';
import { LLCheerMeterWidget } from '../engagement/widgets/LLCheerMeterWidget';
import { LLEmojiSliderWidget } from '../engagement/widgets/LLEmojiSliderWidget';
import { LLTextAskWidget } from '../engagement/widgets/LLTextAskWidget';
import {
  LLNumberPredictionFollowUpWidget,
  LLNumberPredictionWidget,
} from '../engagement/widgets/numberWidgets';
import type { WidgetProps } from '../engagement/widgets/types';

/** Widget components by kind. Other kinds, such as "rich-post", are never rendered. */
export const COMPONENT_MAPPING: ReadonlyMap<string, ComponentType<WidgetProps>> = new Map([
  ['alert', LLAlertWidget],
  ['emoji-slider', LLEmojiSliderWidget],
  ['cheer-meter', LLCheerMeterWidget],
  ['text-poll', LLPollWidget],
  ['image-poll', LLPollWidget],
  ['text-quiz', LLQuizWidget],
  ['image-quiz', LLQuizWidget],
  ['text-prediction', LLPredictionWidget],
  ['image-prediction', LLPredictionWidget],
  ['text-prediction-follow-up', LLPredictionFollowUpWidget],
  ['image-prediction-follow-up', LLPredictionFollowUpWidget],
  ['text-ask', LLTextAskWidget],
  ['text-number-prediction', LLNumberPredictionWidget],
  ['image-number-prediction', LLNumberPredictionWidget],
  ['text-number-prediction-follow-up', LLNumberPredictionFollowUpWidget],
  ['image-number-prediction-follow-up', LLNumberPredictionFollowUpWidget],
]);
