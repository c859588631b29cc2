import { Path } from 'react-native-svg';
import { circle } from '../glyphs/shapes';
import { type ArtworkProps, IconBase } from '../IconBase';

const DISC = `${circle(9.5, 9.5, 9.5)}M7 5.6v7.8a.5.5 0 0 0 .8.4l5.9-3.9a.5.5 0 0 0 0-.8L7.8 5.2a.5.5 0 0 0-.8.4z`;

/** A disc with a triangle cut out; invisible without a colour. */
export function PlayCircleSolid({ color, fill, ...props }: ArtworkProps) {
  return (
    <IconBase {...props} fill="none" viewBox="0 0 19 19">
      <Path d={DISC} fill={color || fill} fillRule="evenodd" />
    </IconBase>
  );
}
