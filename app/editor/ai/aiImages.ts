// These functions reject on failure. The caller logs it and tells the user.
import { callAIApiWithFileResult, callAIApiWithJsonResult } from '../../platform/backend/aiService';

export const callExtractSelfie = (path: string) => callAIApiWithFileResult('extractSelfie', path);

export const callRemoveBackground = (path: string) => callAIApiWithFileResult('removeBackground', path);

export const enhanceImage = (path: string) => callAIApiWithJsonResult('enhanceImage', path);

/** `image` is the URL of a player's picture on the web. */
export const generateSticker = (
  image: string,
  prompt: string,
  title: string,
  width: number,
  height: number,
) => callAIApiWithJsonResult('generateSticker', undefined, { prompt, image, title, width, height });
