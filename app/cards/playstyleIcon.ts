import finesseShot from '../assets/images/source/playstyles/icontrait0.png';
import chipShot from '../assets/images/source/playstyles/icontrait1.png';
import powerShot from '../assets/images/source/playstyles/icontrait2.png';
import deadBall from '../assets/images/source/playstyles/icontrait3.png';
import powerHeader from '../assets/images/source/playstyles/icontrait4.png';
import incisivePass from '../assets/images/source/playstyles/icontrait5.png';
import pingedPass from '../assets/images/source/playstyles/icontrait6.png';
import longBallPass from '../assets/images/source/playstyles/icontrait7.png';
import tikiTaka from '../assets/images/source/playstyles/icontrait8.png';
import whippedPass from '../assets/images/source/playstyles/icontrait9.png';
import jockey from '../assets/images/source/playstyles/icontrait10.png';
import block from '../assets/images/source/playstyles/icontrait11.png';
import intercept from '../assets/images/source/playstyles/icontrait12.png';
import anticipate from '../assets/images/source/playstyles/icontrait13.png';
import slideTackle from '../assets/images/source/playstyles/icontrait14.png';
import bruiser from '../assets/images/source/playstyles/icontrait15.png';
import technical from '../assets/images/source/playstyles/icontrait16.png';
import rapid from '../assets/images/source/playstyles/icontrait17.png';
import flair from '../assets/images/source/playstyles/icontrait18.png';
import firstTouch from '../assets/images/source/playstyles/icontrait19.png';
import trickster from '../assets/images/source/playstyles/icontrait20.png';
import pressProven from '../assets/images/source/playstyles/icontrait21.png';
import quickStep from '../assets/images/source/playstyles/icontrait22.png';
import relentless from '../assets/images/source/playstyles/icontrait23.png';
import trivela from '../assets/images/source/playstyles/icontrait24.png';
import acrobatic from '../assets/images/source/playstyles/icontrait25.png';
import longThrow from '../assets/images/source/playstyles/icontrait26.png';
import aerial from '../assets/images/source/playstyles/icontrait27.png';
import farThrow from '../assets/images/source/playstyles/icontrait28.png';
import footwork from '../assets/images/source/playstyles/icontrait29.png';
import crossClaimer from '../assets/images/source/playstyles/icontrait30.png';
import rushOut from '../assets/images/source/playstyles/icontrait31.png';
import farReach from '../assets/images/source/playstyles/icontrait32.png';
import quickReflexes from '../assets/images/source/playstyles/icontrait33.png';
import { chemistryIcon } from './chemistryIcon';

const icons = new Map(
  Object.entries({
    'Finesse Shot': finesseShot,
    'Chip Shot': chipShot,
    'Power Shot': powerShot,
    'Dead Ball': deadBall,
    'Power Header': powerHeader,
    'Incisive Pass': incisivePass,
    'Pinged Pass': pingedPass,
    'Long Ball Pass': longBallPass,
    'Tiki Taka': tikiTaka,
    'Whipped Pass': whippedPass,
    Jockey: jockey,
    Block: block,
    Intercept: intercept,
    Anticipate: anticipate,
    'Slide Tackle': slideTackle,
    Bruiser: bruiser,
    Technical: technical,
    Rapid: rapid,
    Flair: flair,
    'First Touch': firstTouch,
    Trickster: trickster,
    'Press Proven': pressProven,
    'Quick Step': quickStep,
    Relentless: relentless,
    Trivela: trivela,
    Acrobatic: acrobatic,
    'Long Throw': longThrow,
    Aerial: aerial,
    'Far Throw': farThrow,
    Footwork: footwork,
    'Cross Claimer': crossClaimer,
    'Rush Out': rushOut,
    'Far Reach': farReach,
    'Quick Reflexes': quickReflexes,
  }),
);

/** `name` is the plain name, also for a Plus playstyle. */
export function playstyleIcon(name: string) {
  return { imageSource: icons.get(name) ?? chemistryIcon('basic').imageSource };
}
