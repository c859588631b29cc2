import type { ReactNode } from 'react';
import { FightCard } from '#/athletes/fightCard/FightCard';
import type { ContentId, SubEvent } from '#/content/types';
import { ExternalEPG } from '#/guide/external/ExternalEPG';
import { EPGComponentType } from '#/guide/types';
import { EPGVertical } from '#/guide/vertical/EPGVertical';
import { PluginTabs } from '#/plugins/PluginTabs';
import type { NormalisedPlugin } from '#/plugins/types';
import type { Chapter } from '../video/types';
import { Annotations } from './Annotations';
import { SidebarType } from './SidebarType';

export interface VideoSidebarContentProps {
  componentId: string;
  sidebarType?: string;
  /** Each sidebar type uses its own subset of these. */
  annotations?: Chapter[];
  customId?: ContentId;
  epgId?: ContentId;
  initialChannelId?: ContentId | null;
  navigateToLiveVideo: (eventId: ContentId) => void;
  plugins?: NormalisedPlugin[];
  subEvents?: SubEvent[];
}

/** The sidebar's content, by its type. */
export function VideoSidebarContent({
  sidebarType,
  componentId,
  ...props
}: VideoSidebarContentProps): ReactNode {
  switch (sidebarType) {
    case SidebarType.ANNOTATIONS:
      return <Annotations annotations={props.annotations} isSidebar />;
    case SidebarType.EXTERNAL_EPG:
      return props.epgId && <ExternalEPG epgId={props.epgId} />;
    case SidebarType.FIGHT_CARD:
      return (
        <FightCard
          componentId={componentId}
          shouldOpenInNewScreen={false}
          subEvents={props.subEvents}
        />
      );
    case SidebarType.PLUGIN:
      return <PluginTabs customId={props.customId} plugins={props.plugins} />;
    case SidebarType.VERTICAL_EPG:
      return (
        <EPGVertical
          initialChannelId={props.initialChannelId}
          navigateToLiveVideo={props.navigateToLiveVideo}
          type={EPGComponentType.COMPACT}
        />
      );
    default:
      return null;
  }
}
