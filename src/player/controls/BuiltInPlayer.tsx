import { unbuilt } from '#/app/unbuilt';
import type { NativePlayerProps } from '../view/nativePlayer';

export function BuiltInPlayer(_props: NativePlayerProps) {
  return unbuilt('BuiltInPlayer');
}
