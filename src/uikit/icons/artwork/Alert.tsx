import { Circle, Rect } from 'react-native-svg';
import { type ArtworkProps, IconBase } from '../IconBase';

/** A warning in black on a disc of the given colour. */
export function Alert({ color, ...props }: ArtworkProps) {
  return (
    <IconBase {...props} fill="black">
      <Circle cx={16} cy={16} fill={color} r={16} />
      <Rect height={14} width={3} x={14.5} y={7} />
      <Rect height={3} width={3} x={14.5} y={23} />
    </IconBase>
  );
}
