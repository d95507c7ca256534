import { appInfo } from '../device/appInfo';
import { type InstagramModule, instagramModule } from './instagramModule';
import { otherApps } from './otherApps';
import { SocialError } from './SocialError';

interface Media {
  /** The id that `photoLibrary.save` returned. */
  assetId?: string;
}

export const instagramAppId = () => (appInfo.system === 'android' ? 'com.instagram.android' : 'instagram://');

async function handOver(way: keyof InstagramModule, { assetId }: Media): Promise<void> {
  if (!(await otherApps.isAppInstalled(instagramAppId()))) {
    throw new SocialError('APP_NOT_INSTALLED', 'Instagram must be installed');
  }
  if (appInfo.system === 'ios') return otherApps.openUrl(`instagram://library?AssetPath=${assetId ?? ''}`);
  if (!assetId) throw new SocialError('MISSING_PROPERTY', 'assetId is required');
  return instagramModule()?.[way](await otherApps.uriForFile(assetId));
}

/** Opens Instagram with a photo or video from the photo library. */
export const InstagramShareProvider = {
  sharePhoto: (media: Media) => handOver('sharePhoto', media),
  shareVideo: (media: Media) => handOver('shareVideo', media),
  shareLink: (): Promise<never> => Promise.reject(new Error('Not supported')),
};
