import type { ViewProps } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { CastButton } from '#/platform/player/CastButton';
import { toEnvelope } from './envelope';

interface CastButtonConfig {
  tintColor?: string;
  /** Only iOS shows an active casting state. */
  activeColor?: string;
}

interface RNCastButtonViewProps extends ViewProps {
  config?: CastButtonConfig;
  onTapEvent?: () => void;
}

/** Lets the user pick a cast device; the player does the rest. */
export function RNCastButtonView({ config, onTapEvent, ...viewProps }: RNCastButtonViewProps) {
  if (!CastButton) return null;
  return (
    <CastButton
      {...viewProps}
      config={config && toEnvelope(config)}
      onTapEvent={() => {
        try {
          onTapEvent?.();
        } catch (error) {
          // An error in the app's tap handler must not break the player.
          LoggerService.logError({ message: 'RNCastButtonView', payload: error });
        }
      }}
    />
  );
}
