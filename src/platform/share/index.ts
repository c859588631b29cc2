import { Platform, Share } from 'react-native';
import type { ShareFacility } from './types';

export const share: ShareFacility = {
  async shareLink(link) {
    await Share.share(Platform.OS === 'ios' ? { url: link } : { message: link });
    return 'closed';
  },
};
