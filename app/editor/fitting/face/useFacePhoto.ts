import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { getHDMultiplierForPlayerImage } from '../../../cards/captureScale';
import type { Size } from '../../../core/geometry';
import { photoPickerParams } from '../../../core/media/pickerParams';
import { SelfieExtractor } from '../../../platform/cutOut/SelfieExtractor';
import { chooseExtraction, type ExtractionSpeed, type PictureService } from '../../ai/extraction';
import { showPictureFailure } from '../../showPictureFailure';
import { pickPhoto } from '../pickPhoto';
import { type Person, personIn } from './cutOutPerson';
import { photoShape } from './faceRules';

/** In ms. The picker closes first, and the user sees the photo on the card. */
const OFFER_DELAY = 1300;

interface Photo {
  path: string;
  /** Only once the user has switched between a square and a tall face. */
  size?: Size;
  /** The person in the photo, once they are cut out. */
  person?: Person;
  cutOut: 'toOffer' | 'offered' | ExtractionSpeed;
}

/** The photo that is being fitted. For each new one the user is asked whether to cut the person out of it. */
export function useFacePhoto(firstPath: string, isLeaving: boolean) {
  const [photo, setPhoto] = useState<Photo>({ path: firstPath, cutOut: 'toOffer' });
  const [picking, setPicking] = useState(false);
  const isOpen = useRef(true);

  useEffect(() => {
    SelfieExtractor.prepare();
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  async function cutOut(extract: PictureService, speed: ExtractionSpeed) {
    const running: Photo = { ...photo, cutOut: speed };
    setPhoto(running);
    const found = await extract(photo.path)
      .then(async (path) => ({ path, person: await personIn(path) }))
      .catch((failure: unknown) => {
        if (isOpen.current) showPictureFailure('Unable to extract face', failure);
      });
    setPhoto((now) => (now === running ? { ...now, ...found, cutOut: 'offered' } : now));
  }

  const extractFace = useEffectEvent(() => {
    setPhoto({ ...photo, cutOut: 'offered' });
    chooseExtraction((extract, speed) => void cutOut(extract, speed));
  });

  useEffect(() => {
    if (photo.cutOut !== 'toOffer' || picking || isLeaving) return;
    const timer = setTimeout(extractFace, OFFER_DELAY);
    return () => clearTimeout(timer);
  }, [photo, picking, isLeaving]);

  async function pickOfSize(size: Size) {
    if (picking) return;
    setPicking(true);
    const sharpness = getHDMultiplierForPlayerImage();
    const { width, height } = photoShape({ width: size.width * sharpness, height: size.height * sharpness });
    const path = await pickPhoto(photoPickerParams(width, height));
    if (path) setPhoto({ path, size, cutOut: 'toOffer' });
    setPicking(false);
  }

  const cuttingOut = photo.cutOut === 'quick' || photo.cutOut === 'slow' ? photo.cutOut : undefined;
  return { ...photo, cuttingOut, pickOfSize };
}
