import { SelfieExtractor } from '../../platform/cutOut/SelfieExtractor';
import { localizedAlert } from '../../ui';
import { callExtractSelfie } from './aiImages';

/** Makes a new picture from the one at `uri`, and returns the new picture's URI. */
export type PictureService = (uri: string) => Promise<string>;

export const extractSelfie: PictureService = async (uri) => (await SelfieExtractor.extractSelfie(uri)).path;

/** How long an extraction takes. During a slow one, the screen asks the user to be patient. */
export type ExtractionSpeed = 'quick' | 'slow';

/** Asks the user which of the two services cuts the person out of a photo. */
export function chooseExtraction(onChosen: (extract: PictureService, speed: ExtractionSpeed) => void): void {
  localizedAlert(
    'screens.contentCreator.playerExtractionTitle',
    'screens.contentCreator.playerExtractionMessage',
    [
      {
        text: 'screens.contentCreator.playerExtractionButton',
        onPress: () => onChosen(extractSelfie, 'quick'),
      },
      {
        text: 'screens.contentCreator.playerExtractionPremiumButton',
        onPress: () => onChosen(callExtractSelfie, 'slow'),
      },
      { text: 'common.cancel', style: 'cancel' },
    ],
  );
}
