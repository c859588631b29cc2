import { Platform, Share } from 'react-native';
import type { ShareModule } from './types';

export const share: ShareModule = {
  async shareLink(link) {
    await Share.share(Platform.OS === 'ios' ? { url: link } : { message: link });
    return 'closed';
  },
};
