import { use } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { PullContext } from './PullContext';

/**
 * A list inside a `PullDown`: when scrolled to the top, a drag moves the view instead of the list.
 */
export function PullScrollView(props: ScrollViewProps) {
  const pull = use(PullContext);
  const list = <ScrollView bounces={false} overScrollMode="never" {...props} />;
  if (!pull) return list;
  const scroll = Gesture.Native().simultaneousWithExternalGesture(pull);
  return <GestureDetector gesture={scroll}>{list}</GestureDetector>;
}
