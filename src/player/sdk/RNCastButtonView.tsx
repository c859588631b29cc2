import type { ViewProps } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { CastButton } from '#/platform/player/CastButton';
import { toEnvelope } from './envelope';

interface CastButtonConfig {
  tintColor?: string;
  /** Only iPhones show that they cast. */
  activeColor?: string;
}

interface RNCastButtonViewProps extends ViewProps {
  config?: CastButtonConfig;
  onTapEvent?: () => void;
}

/** The button through which the viewer chooses a device to cast to; the player does the rest. */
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
          // Whatever the application makes of the tap must not keep the player from its work.
          LoggerService.logError({ message: 'RNCastButtonView', payload: error });
        }
      }}
    />
  );
}
