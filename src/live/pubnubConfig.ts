import { settings } from '#/platform/settings';

export interface PubnubConfig {
  subscribeKey: string;
}

const { subscribeKey, viewerIdSubscribeKey, annotationsSubscribeKey } = settings.liveMessages;

export const pubnubConfig: PubnubConfig = { subscribeKey };
export const pubnubVCIDConfig: PubnubConfig = { subscribeKey: viewerIdSubscribeKey };
export const pubnubLiveAnnotationsConfig: PubnubConfig = { subscribeKey: annotationsSubscribeKey };
