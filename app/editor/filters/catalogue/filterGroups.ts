/*
 * Defines the filters of the editor and sorts them into named groups. Each entry joins a name, an
 * optional slider range and a function that turns the slider's amount into a drawing step. Only
 * the basic group depends on the card's design, so the others are built once when the module
 * loads.
 */
import { tr } from '../../../i18n/tr';
import { appInfo } from '../../../platform/device/appInfo';
import { withAlpha } from '../../model/colors';
import {
  brightness,
  contrast,
  fixed,
  grayscale,
  hueRotate,
  invert,
  night,
  predator,
  saturate,
  sepia,
  temperature,
  threshold,
  tint,
} from './colorMatrices';
import { type CardDesign, dynamicPlayerFilter } from './dynamicPlayer';
import { photoLooks } from './photoLooks';
import {
  type FilterGroup,
  fixedFilter,
  NoneFilter,
  percent,
  type PictureFilter,
  raw,
  sliderFilter,
} from './PictureFilter';
import { boxBlur, coat, colors, discBlur, emboss, fuzzyGlass, gaussianBlur, inked } from './steps';

/**
 * Used both for the panel's start and when `steps` gets no settings, as for thumbnails, so the two
 * agree.
 */
const DIM = { amount: 45, color: '#000000' };

const dimFilter: PictureFilter = {
  name: 'Dim',
  amount: raw(0, 100, DIM.amount),
  color: { defaultValue: DIM.color, noEyedropper: true },
  // Hard light with black gives black, so the alpha sets how much the picture darkens. The default
  // of 45 is passed as 0.45.
  steps: ({ amount = DIM.amount, color = DIM.color }) => [coat('hardLight', withAlpha(color, amount / 100))],
};

/**
 * With `raw` the slider's position is the amount; with `percent` it is a share of the range, so
 * Threshold at 50 gets 10 of 20. Saturate rounds to whole factors: 6 and 14 both give 1, which
 * changes nothing.
 */
const basicFilters = (design?: CardDesign | null) => [
  dynamicPlayerFilter(design),
  dimFilter,
  sliderFilter('Saturate', raw(-100, 100, 0), (v) => colors(saturate(Math.round(v / 10)))),
  fixedFilter('Invert', colors(invert)),
  sliderFilter('Threshold', percent(0, 20, 10), (v) => colors(threshold(v))),
  sliderFilter('Sepia', percent(0, 100, 100), (v) => colors(sepia(v / 100))),
  sliderFilter('Brightness', raw(0, 10, 5), (v) => colors(brightness(v))),
  sliderFilter('Contrast', raw(-10, 10, 3), (v) => colors(contrast(v))),
  sliderFilter('Temperature', raw(-10, 10, 2), (v) => colors(temperature(v))),
  sliderFilter('Tint', raw(-1, 5, 1), (v) => colors(tint(v))),
];

/**
 * The matrix functions expect shares from 0 to 1 or radians, hence the divisions. HueRotate's 90
 * degrees become half of pi.
 */
const colorFilters = [
  sliderFilter('HueRotate', raw(0, 360, 90), (v) => colors(hueRotate((v * Math.PI) / 180))),
  fixedFilter('Invert', colors(invert)),
  sliderFilter('Grayscale', percent(0, 100, 100), (v) => colors(grayscale(v / 100))),
  fixedFilter('Nightvision', colors(fixed.nightvision)),
  fixedFilter('Warm', colors(fixed.warm)),
  fixedFilter('Cool', colors(fixed.cool)),
  fixedFilter('Technicolor', colors(fixed.technicolor)),
  fixedFilter('Polaroid', colors(fixed.polaroid)),
  fixedFilter('ToBGR', colors(fixed.toBGR)),
  fixedFilter('Kodachrome', colors(fixed.kodachrome)),
  fixedFilter('Browni', colors(fixed.browni)),
  fixedFilter('Vintage', colors(fixed.vintage)),
  sliderFilter('Night', percent(0, 100, 50), (v) => colors(night(v / 100))),
  sliderFilter('Predator', percent(0, 100, 50), (v) => colors(predator(v / 100))),
  fixedFilter('Lsd', colors(fixed.lsd)),
  fixedFilter('Protanomaly', colors(fixed.protanomaly)),
  fixedFilter('Deuteranomaly', colors(fixed.deuteranomaly)),
  fixedFilter('Tritanomaly', colors(fixed.tritanomaly)),
  fixedFilter('Protanopia', colors(fixed.protanopia)),
  fixedFilter('Deuteranopia', colors(fixed.deuteranopia)),
  fixedFilter('Tritanopia', colors(fixed.tritanopia)),
  fixedFilter('Achromatopsia', colors(fixed.achromatopsia)),
  fixedFilter('Achromatomaly', colors(fixed.achromatomaly)),
];

/**
 * The amount is the radius itself. A default of 3 out of 23 puts the slider at 13, which rounds
 * back to 3.
 */
const blurFilters = [
  sliderFilter('GBlur', percent(0, 23, 3), gaussianBlur),
  sliderFilter('Box Blur', percent(0, 23, 3), boxBlur),
  fixedFilter('Emboss', emboss),
  fixedFilter('Fuzzy Glass', fuzzyGlass),
];

/**
 * Added on iOS only. Comic Effect draws its lines before changing the colours, and they stay
 * black: contrast pushes black below 0, where it is cut off.
 */
const iosBlurFilters = [
  fixedFilter('Comic Effect', inked, colors(saturate(1.2), contrast(1.3), brightness(1.2))),
  sliderFilter('Disc Blur', percent(0, 23, 10), discBlur),
];

/**
 * All groups share the one `NoneFilter` object, so it shows as selected in each of them. It must
 * stay first, since the screen picks its starting filter by index.
 */
const group = (name: string, filters: PictureFilter[]): FilterGroup => ({
  name,
  filters: [NoneFilter, ...filters],
});

/** `design` is the design of the card that is being edited. */
export const makeFilterGroups = (design?: CardDesign | null): FilterGroup[] => [
  group('basic', basicFilters(design)),
  group(tr('screens.contentCreator.text.color'), colorFilters),
  group(
    tr('screens.contentCreator.options.blur'),
    appInfo.system === 'ios' ? [...blurFilters, ...iosBlurFilters] : blurFilters,
  ),
  group('ig', photoLooks),
];
