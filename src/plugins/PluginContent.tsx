import { useSelector } from 'react-redux';
import type { RootState } from '#/base/store';
import { PluginType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { LanguageSelectors } from '#/labels/language/selectors';
import { getLiveLikeProps } from './getLiveLikeProps';
import { getMatchEventsPluginConfig } from './getMatchEventsPluginConfig';
import { LiveLike } from './liveLike/LiveLike';
import { NorvMessagingOverlay } from './messaging/NorvMessagingOverlay';
import { PluginBoundary } from './PluginBoundary';
import { PluginManager } from './PluginManager';
import { getPluginAccessToken } from './pluginAccessTokens';
import { replaceAppLanguageInUrl } from './replaceAppLanguageInUrl';
import type { NormalisedPlugin } from './types';
import { PluginWebView } from './web/PluginWebView';

interface PluginContentProps {
  plugin: NormalisedPlugin;
  /** Under the player, beside it, or on the plugin screen, which shows no statistics. */
  placement: 'vertical' | 'sidebar' | 'screen';
  /** The video's id, for an engagement plugin that names no programme. */
  customId?: ContentId;
  isLive?: boolean;
}

function PluginView({ plugin, placement, customId, isLive }: PluginContentProps) {
  const { configuration, payload, type } = plugin;
  const locale = useSelector(LanguageSelectors.getLanguage);
  const accessToken = useSelector((state: RootState) =>
    getPluginAccessToken(state, payload?.clientId),
  );

  if (type === PluginType.BRELVA && placement !== 'screen') {
    const matchId = configuration?.brelvaMatchId ?? '';
    return (
      <NorvMessagingOverlay
        passProps={{ isLive, matchId, config: getMatchEventsPluginConfig(matchId) }}
        sender="BRELVAStatsPlugin"
        type={placement}
      />
    );
  }
  if (type === PluginType.LIVELIKE) {
    return (
      <LiveLike
        {...getLiveLikeProps(plugin, customId)}
        accessToken={accessToken}
        addOns={configuration?.addOns}
      />
    );
  }
  return (
    <PluginWebView
      messageHandler={PluginManager.handleMessage}
      pluginUrl={replaceAppLanguageInUrl(payload?.pluginSource, locale)}
    />
  );
}

/** A plugin at full size. Another plugin in the same place gets a fresh view. */
export function PluginContent(props: PluginContentProps) {
  return (
    <PluginBoundary key={`plugin-${props.plugin.id}`}>
      <PluginView {...props} />
    </PluginBoundary>
  );
}
