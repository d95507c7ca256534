/** What the platform layer says by itself, mostly where a browser can't do what a phone can. */
export const platformTexts = {
  ok: 'OK',
  cancel: 'Cancel',
  dismissHint: 'Tap to dismiss',
  camera: 'Camera',
  takePhoto: 'Take photo',
  switchCamera: 'Switch camera',
  noCamera: 'No camera was found. Choose a picture from your library instead.',
  cameraUnavailable:
    "This browser can't use a camera on this page. Choose a picture from your library instead.",
  unreadablePicture: "This file can't be opened as a picture. Try a JPEG or a PNG.",
  cropArea: 'Crop area',
  settingsTitle: 'Change it in your browser',
  settings:
    "A web page can't open the browser's settings. Click the icon left of the address to allow the camera or notifications for Kovira.",
  linkCopied: 'Link copied',
  linkCopiedMessage: 'This browser has no share sheet, so the link is on your clipboard. Paste it anywhere.',
  copyLink: 'Copy this link',
  copyLinkMessage: "This browser can't share or copy it for you.",
  fileDownloaded: 'Saved to your downloads',
  fileDownloadedMessage: "This browser can't share files, so you can send it on from there.",
  ad: 'Ad',
  advertisement: 'Advertisement',
  close: 'Close',
  closeAd: 'Close ad',
  crashTitle: 'Something went wrong',
  crashRetry: 'Try again',
} as const;
