import { SelfieExtractor } from '../../platform/cutOut/SelfieExtractor';
import { localizedAlert } from '../../ui';
import { callExtractSelfie } from './aiImages';

/** Makes a new picture from the one at this address, and answers where it is. */
export type PictureService = (address: string) => Promise<string>;

export const extractSelfie: PictureService = async (address) =>
  (await SelfieExtractor.extractSelfie(address)).path;

/** The slow one is told to take its time. */
export type Pace = 'quick' | 'slow';

/** Asks in which of the two ways the person shall be cut out of a photo. */
export function chooseExtraction(onChosen: (extract: PictureService, pace: Pace) => void): void {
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
