import { View } from 'react-native';
import type { FormProps, LinkProps } from './types';

/** Groups the inputs of one form. Native autofill needs only the inputs' own hints. */
export function Form({ children }: FormProps) {
  return <View>{children}</View>;
}

/** Props for a control that must not blur the focused input. A native press never does. */
export const keepInputFocus: object = {};

/** Props of a pressable or text that opens something else and has no URL. */
export const getLinkProps = (onPress: () => void): LinkProps => ({ role: 'link', onPress });

/** Props that let Space toggle a pressable checkbox. Native pressables need none. */
export const pressOnSpace = (_onPress: () => void): object => ({});
