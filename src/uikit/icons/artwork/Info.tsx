import { Circle, Rect } from 'react-native-svg';
import { type ArtworkProps, IconBase } from '../IconBase';

/** The letter i in a ring, coloured by `color` only. */
export function Info({ color, ...props }: ArtworkProps) {
  return (
    <IconBase {...props} fill={color ?? 'black'}>
      <Circle cx="50%" cy="50%" fill="none" r="45%" stroke={color} strokeWidth="10%" />
      <Circle cx="50%" cy="30%" fill={color} r="5%" />
      <Rect fill={color} height="35%" rx="5%" width="10%" x="45%" y="40%" />
    </IconBase>
  );
}
