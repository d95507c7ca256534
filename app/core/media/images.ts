import alignmentCenterFile from '../../assets/images/source/al-center.png';
import alignmentLeftFile from '../../assets/images/source/al-left.png';
import alignmentRightFile from '../../assets/images/source/al-right.png';
import avatarPlaceholderThumbFile from '../../assets/images/source/avatar-placeholder-thumb.png';
import avatarPlaceholderFile from '../../assets/images/source/avatar-placeholder.png';
import imageBelowThumbFile from '../../assets/images/source/below-thumb.png';
import imageBelowFile from '../../assets/images/source/below.png';
import oldScreenTitleBackgroundFile from '../../assets/images/source/content-backgrounds/pitch-1.jpg';
import screenTitleBackgroundFile from '../../assets/images/source/content-backgrounds/pitch-9.jpg';
import flatPitchFile from '../../assets/images/source/content-backgrounds/pitch.jpg';
import emptyCardFile from '../../assets/images/source/empty_card_default.png';
import facePlaceholderFile from '../../assets/images/source/face-placeholder.png';
import logoFile from '../../assets/images/source/logo-small.png';
import pitchPerspectiveFile from '../../assets/images/source/pitch-perspective.png';
import playersDistBgFile from '../../assets/images/source/players-dist.png';
import positionsFile from '../../assets/images/source/positions.png';
import screenBackgroundFile from '../../assets/images/source/screen-background.jpg';
import imageSquadSlotFile from '../../assets/images/source/squadSlotBase.png';
import { isLocalFileUrl, safeFileUrl } from './localFiles';

/** A picture by address: on the network, in a file of the device, or in its photo library. */
export class RemoteImage {
  readonly source: string;
  readonly uri: string;
  readonly imageSource: { uri: string };
  readonly isLocalFile: boolean;

  constructor(address: string) {
    this.source = address.startsWith('/') ? safeFileUrl(address) : address;
    this.uri = this.source;
    this.imageSource = { uri: this.source };
    this.isLocalFile = isLocalFileUrl(this.source);
  }

  /** Tells an address from the key of a picture. */
  static isRemoteImageSource(text: string): boolean {
    return text.startsWith('http') || isLocalFileUrl(text);
  }
}

export const alignmentLeft = { imageSource: alignmentLeftFile };
export const alignmentCenter = { imageSource: alignmentCenterFile };
export const alignmentRight = { imageSource: alignmentRightFile };
export const imageBelow = { imageSource: imageBelowFile };
export const imageBelowThumb = { imageSource: imageBelowThumbFile };
export const imageSquadSlot = { imageSource: imageSquadSlotFile };
export const emptyCard = { imageSource: emptyCardFile };
export const screenTitleBackground = { imageSource: screenTitleBackgroundFile };
export const oldScreenTitleBackground = { imageSource: oldScreenTitleBackgroundFile };
/** The ground under the markers of the positions. */
export const pitchBackground = { imageSource: flatPitchFile };
export const pitchPerspective = { imageSource: pitchPerspectiveFile };
export const facePlaceholder = { imageSource: facePlaceholderFile };
export const screenBackground = { imageSource: screenBackgroundFile };
export const avatarPlaceholder = { imageSource: avatarPlaceholderFile };
export const avatarPlaceholderThumb = { imageSource: avatarPlaceholderThumbFile };
export const positions = { imageSource: positionsFile };
export const playersDistBg = { imageSource: playersDistBgFile };
export const logo = { imageSource: logoFile };
