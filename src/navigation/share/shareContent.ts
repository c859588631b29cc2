import { unbuilt } from '#/app/unbuilt';

export interface ShareRequest {
  id?: number | string;
  type?: string;
  title?: string;
  universalLink?: string;
  trackingConfiguration?: string[];
  contentMetadata?: Record<string, unknown>;
  isDownloaded?: boolean;
}

export async function shareContent(_request: ShareRequest): Promise<void> {
  unbuilt('shareContent');
}
