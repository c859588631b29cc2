import type { ReactNode } from 'react';
import { lateImports } from '#/base/lateImports';
import { isContentLive } from '#/content/vocabulary';
import { type PluginPayload, type PluginRecord, PluginType } from '#/plugins/types';
import type { SessionVideo } from '../video/types';

interface PluginContentProps {
  plugin: PluginRecord;
  content: Partial<SessionVideo>;
}

/** Renders a plugin below the player. */
export function PluginContent({ plugin, content }: PluginContentProps): ReactNode {
  const { plugins } = lateImports;
  if (!plugins) return null;
  const { configuration } = plugin;
  const payload = (plugin.payload ?? {}) as PluginPayload;
  const { apiAccessToken, clientId, theme } = payload;
  switch (plugin.type) {
    case PluginType.BRELVA: {
      const matchId = configuration?.brelvaMatchId ?? '';
      const config = plugins.getMatchEventsPluginConfig(matchId);
      return (
        <plugins.NorvMessagingOverlay
          passProps={{ isLive: isContentLive(content), matchId, config }}
          sender="BRELVAStatsPlugin"
          type="vertical"
        />
      );
    }
    case PluginType.LIVELIKE:
      return (
        <plugins.LiveLike
          accessToken={clientId && plugins.getPluginAccessTokens()?.[clientId]}
          addOns={configuration?.['addOns']}
          apiAccessToken={apiAccessToken}
          clientId={clientId}
          customId={(configuration?.['customProgramId'] as string | undefined) ?? content.id}
          displayUsernames={plugins.shouldDisplayUsernames(payload.displayUsernames)}
          pluginTheme={theme}
        />
      );
    default:
      return (
        <plugins.PluginWebView
          messageHandler={plugins.PluginManager.handleMessage}
          pluginUrl={plugins.replaceAppLanguageInUrl(payload.pluginSource)}
        />
      );
  }
}
