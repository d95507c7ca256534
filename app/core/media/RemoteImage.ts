import { isLocalFileUrl, safeFileUrl } from './localFiles';

/** A picture with a URL: on the network, in a file of the device or in its photo library. */
export class RemoteImage {
  readonly source: string;
  readonly uri: string;
  readonly imageSource: { uri: string };
  readonly isLocalFile: boolean;

  constructor(url: string) {
    this.source = url.startsWith('/') ? safeFileUrl(url) : url;
    this.uri = this.source;
    this.imageSource = { uri: this.source };
    this.isLocalFile = isLocalFileUrl(this.source);
  }

  /** Returns whether the text is a URL, and not the key of a picture. */
  static isRemoteImageSource(text: string): boolean {
    return text.startsWith('http') || isLocalFileUrl(text);
  }
}
