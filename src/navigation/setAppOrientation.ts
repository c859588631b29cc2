import { unbuilt } from '#/app/unbuilt';

export function setAppOrientation(): void {
  unbuilt('setAppOrientation');
}
