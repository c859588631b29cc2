import { AnimatedImage } from '#/components/images/AnimatedImage';

interface AvatarProps {
  avatar?: string;
  size: number;
}

/** The picture of a profile. */
export function Avatar({ avatar, size }: AvatarProps) {
  return (
    <AnimatedImage
      height={size}
      source={{ uri: avatar }}
      style={{ width: size, height: size, borderRadius: size / 2 }}
      width={size}
    />
  );
}
