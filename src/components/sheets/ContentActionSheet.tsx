import { unbuilt } from '#/app/unbuilt';

export function ContentActionSheet() {
  return unbuilt('ContentActionSheet');
}
