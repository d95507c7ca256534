/*
 * Finds the bundled picture for the name of a chemistry style. The table is built once, when the
 * module loads, and most of its keys are the names of the imports themselves, so renaming an
 * import also renames the style it answers to. Two keys are set apart: 'GK Basic' is a second
 * spelling that shares the picture of `gkbasic`, and the value of `OWN_CHEMISTRY_STYLE` leads to
 * the logo.
 */
import anchor from '../assets/images/source/chemistry/anchor.png';
import architect from '../assets/images/source/chemistry/architect.png';
import artist from '../assets/images/source/chemistry/artist.png';
import backbone from '../assets/images/source/chemistry/backbone.png';
import basic from '../assets/images/source/chemistry/basic.png';
import cat from '../assets/images/source/chemistry/cat.png';
import catalyst from '../assets/images/source/chemistry/catalyst.png';
import deadeye from '../assets/images/source/chemistry/deadeye.png';
import engine from '../assets/images/source/chemistry/engine.png';
import finisher from '../assets/images/source/chemistry/finisher.png';
import gkbasic from '../assets/images/source/chemistry/gkbasic.png';
import gladiator from '../assets/images/source/chemistry/gladiator.png';
import glove from '../assets/images/source/chemistry/glove.png';
import guardian from '../assets/images/source/chemistry/guardian.png';
import hawk from '../assets/images/source/chemistry/hawk.png';
import hunter from '../assets/images/source/chemistry/hunter.png';
import maestro from '../assets/images/source/chemistry/maestro.png';
import marksman from '../assets/images/source/chemistry/marksman.png';
import powerhouse from '../assets/images/source/chemistry/powerhouse.png';
import sentinel from '../assets/images/source/chemistry/sentinel.png';
import shadow from '../assets/images/source/chemistry/shadow.png';
import shield from '../assets/images/source/chemistry/shield.png';
import sniper from '../assets/images/source/chemistry/sniper.png';
import wall from '../assets/images/source/chemistry/wall.png';
import logo from '../assets/images/source/logo-small.png';
import { OWN_CHEMISTRY_STYLE } from './cardColors';

// prettier-ignore
const icons = new Map(Object.entries({
  anchor, architect, artist, backbone, basic, cat, catalyst, deadeye, engine, finisher, gkbasic, gladiator,
  glove, guardian, hawk, hunter, maestro, marksman, powerhouse, sentinel, shadow, shield, sniper, wall,
  'GK Basic': gkbasic,
  [OWN_CHEMISTRY_STYLE]: logo,
}));

/**
 * The match is exact: 'hunter' has its own icon, while 'Hunter' gets the basic one, like any name
 * that the table lacks. Since the table is a `Map`, a name such as 'constructor' is unknown too,
 * where a plain object would return something inherited.
 */
export function chemistryIcon(style: string) {
  return { imageSource: icons.get(style) ?? basic };
}
