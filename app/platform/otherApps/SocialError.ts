/** Why a photo or video could not be shared with another app. */
export class SocialError extends Error {
  override readonly name = 'SocialError';
  readonly code: 'APP_NOT_INSTALLED' | 'MISSING_PROPERTY';

  constructor(code: SocialError['code'], message: string) {
    super(message);
    this.code = code;
  }
}
