// The editor's own pictures, drawn by `npm run art:editor`. Those that other screens share are in core/images.
import firstOwner from '../../assets/icons/first-owner.png';
import portrait from '../../assets/icons/format-portrait.png';
import poster from '../../assets/icons/format-poster.png';
import square from '../../assets/icons/format-square.png';
import story from '../../assets/icons/format-story.png';
import photoTile from '../../assets/icons/icon-image.png';
import facesTile from '../../assets/icons/img_face.png';
import wholeCardMask from '../../assets/icons/mask24_3.png';
import upperCardMask from '../../assets/icons/mask_6.png';
import defaultPicture from '../../assets/images/source/sbc.png';
import checkerboard from '../../assets/images/source/transparent_texture.png';
import smallCheckerboard from '../../assets/images/source/transparent_texture_small.png';
import goldFacets from '../../assets/images/textures/24_text_1.jpg';
import blueFacets from '../../assets/images/textures/24_text_2.jpg';
import hologram from '../../assets/images/textures/24_text_3.jpg';
import greenFacets from '../../assets/images/textures/24_text_4.jpg';
import violetFacets from '../../assets/images/textures/24_text_5.jpg';
import goldLeaf from '../../assets/images/textures/texture-1.jpg';
import steel from '../../assets/images/textures/texture-13.jpg';
import bronze from '../../assets/images/textures/texture-14.jpg';
import glitter from '../../assets/images/textures/texture-15.jpg';
import chrome from '../../assets/images/textures/texture-18.jpg';
import whiteMarble from '../../assets/images/textures/texture-2.jpg';
import blackMarble from '../../assets/images/textures/texture-3.jpg';
import fire from '../../assets/images/textures/texture-16.jpg';
import ice from '../../assets/images/textures/texture-17.jpg';
import galaxy from '../../assets/images/textures/texture-4.jpg';
import grass from '../../assets/images/textures/texture-5.jpg';
import carbon from '../../assets/images/textures/texture-6.jpg';
import camouflage from '../../assets/images/textures/texture-7.jpg';
import wood from '../../assets/images/textures/texture-8.jpg';
import ball from '../../assets/images/textures/texture-9.jpg';
import halftone from '../../assets/images/textures/texture-10.jpg';
import neon from '../../assets/images/textures/texture-11.jpg';
import tiger from '../../assets/images/textures/texture-12.jpg';
import pool from '../../assets/images/textures/texture-summer-1.jpg';
import sunset from '../../assets/images/textures/texture-summer-2.jpg';
import palms from '../../assets/images/textures/texture-summer-3.jpg';
import surf from '../../assets/images/textures/texture-summer-4.jpg';
import tieDye from '../../assets/images/textures/texture-summer-5.jpg';
import type { Size } from '../../core/geometry';
import { CardGeneration } from '../../game/enums';

export const editorPictures = {
  /** Stands in for a picture that can't be had. */
  defaultPicture,
  firstOwner,
  /** Both are squares: let them cover what they lie behind. */
  checkerboard,
  smallCheckerboard,
  photoTile,
  facesTile,
};

/** By the ids that stored documents use, in the order in which they are offered. */
export const texturePictures: ReadonlyMap<string, number> = new Map([
  ['24-1', goldFacets],
  ['24-2', blueFacets],
  ['24-3', hologram],
  ['24-4', greenFacets],
  ['24-5', violetFacets],
  ['1', goldLeaf],
  ['13', steel],
  ['14', bronze],
  ['15', glitter],
  ['18', chrome],
  ['2', whiteMarble],
  ['3', blackMarble],
  ['16', fire],
  ['17', ice],
  ['4', galaxy],
  ['5', grass],
  ['6', carbon],
  ['7', camouflage],
  ['8', wood],
  ['9', ball],
  ['10', halftone],
  ['11', neon],
  ['12', tiger],
  ['s-1', pool],
  ['s-2', sunset],
  ['s-3', palms],
  ['s-4', surf],
  ['s-5', tieDye],
]);

export const texturePicture = (id: string): number => texturePictures.get(id) ?? goldLeaf;

/** The shapes 1:1, 4:5, 2:3 and 9:16, each on a clear square. */
export const formatIcons = { square, portrait, poster, story };

/** Between a square, which a crop may miss by a pixel, and the lowest of the large faces. */
const TALL = 1.1;

/** A tall face lies over the whole card. Any other is a portrait above the name, and keeps neck and shoulders. */
export const isTallFace = ({ width, height }: Size): boolean => height / width > TALL;

/** Opaque where a tall face may show on a card. */
export const faceMask = (generation: string | null | undefined): number =>
  generation === CardGeneration.EAFC ? wholeCardMask : upperCardMask;
