import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { ElementProps } from '../../elements/types';
import { MappedTextBlock } from '../MappedTextBlock';
import {
  type CollapsableActionProps,
  LinearGradientCollapsableAction,
} from './LinearGradientCollapsableAction';
import { useExpandedText } from './useExpandedText';

/** The looks of the expand action; unrelated to a page's action types. */
export const ActionType = { LINEAR_GRADIENT: 'gradient' } as const;
export type ActionType = (typeof ActionType)[keyof typeof ActionType];

const ActionTypesMapper: Readonly<Record<ActionType, ComponentType<CollapsableActionProps>>> = {
  [ActionType.LINEAR_GRADIENT]: LinearGradientCollapsableAction,
};

export interface CollapsableTextProps extends Pick<ElementProps, 'context' | 'style'> {
  text?: string;
  /** The lines shown while collapsed; 0 turns collapsing off. */
  expandNumberOfLines?: number;
  type?: ActionType;
  moreText?: string;
  lessText?: string;
  lineHeightMultiplier?: number;
  testID?: string;
}

function ExpandableBody({
  text = '',
  expandNumberOfLines = 5,
  type = ActionType.LINEAR_GRADIENT,
  lineHeightMultiplier,
  ...props
}: CollapsableTextProps) {
  const state = useExpandedText({ text, expandNumberOfLines });
  const Action = ActionTypesMapper[type];
  return (
    <View testID={props.testID}>
      <MappedTextBlock
        context={props.context}
        lineHeightMultiplier={lineHeightMultiplier}
        numberOfLines={state.numberOfLines}
        onLayout={state.handleLayout}
        onTextLayout={state.handleTextLayout}
        style={props.style}
        text={state.text}
      />
      {state.shouldTruncate && (
        <Action {...props} isExpanded={state.isExpanded} toggleExpanded={state.toggleExpanded} />
      )}
    </View>
  );
}

/** A long text, cut to a few lines until the viewer expands it. */
export function CollapsableText(props: CollapsableTextProps) {
  const { text, expandNumberOfLines } = props;
  if (!text?.trim()) return null;
  // The key makes another text start collapsed and unmeasured.
  return <ExpandableBody {...props} key={`${expandNumberOfLines}:${text}`} />;
}
