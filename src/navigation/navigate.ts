import { unbuilt } from '#/app/unbuilt';
import type { ScreenInputs, ScreenOptions } from '#/platform/navigation/types';

export type MoveType = 'push' | 'modal' | 'overlay';

export interface MoveRequest {
  componentId?: string;
  screen: string;
  type?: MoveType;
  title?: string;
  subtitle?: string;
  options?: ScreenOptions;
  passProps?: ScreenInputs;
  canNavigateWhileOffline?: boolean;
}

export interface CoreMoveRequest extends MoveRequest {
  nextComponentId?: string;
}

export function navigate(_request: MoveRequest, _callback?: () => void): void {
  unbuilt('navigate');
}

export function coreNavigate(_request: CoreMoveRequest): void {
  unbuilt('coreNavigate');
}

export function toggleSideMenu(_visible: boolean, _componentId?: string): void {
  unbuilt('toggleSideMenu');
}

export function navigateToScreenOrTab(_screen: string, _request: Partial<MoveRequest> = {}): void {
  unbuilt('navigateToScreenOrTab');
}

export function navigateToAdobeProviderSelect(_componentId: string): void {
  unbuilt('navigateToAdobeProviderSelect');
}

export function dismissModal(
  _componentId: string,
  _options?: { withBackwardsNavigation?: boolean },
): void {
  unbuilt('dismissModal');
}
