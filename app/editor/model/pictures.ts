// Pictures that only the editor uses, drawn by `npm run art:editor`. Shared ones are in core/media/images.ts.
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
  /** Shown instead of a picture that is missing or unknown. */
  defaultPicture,
  firstOwner,
  /** The two checkerboards are square. Show them with the fit "cover". */
  checkerboard,
  smallCheckerboard,
  photoTile,
  facesTile,
};

/** The keys are the ids in stored documents. The menu shows the textures in this order. */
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

/** Icons for the formats 1:1, 4:5, 2:3 and 9:16, each on a transparent square. */
export const formatIcons = { square, portrait, poster, story };

/**
 * Height over width. It is above 1 because a square crop can be a pixel off, and below that of all tall
 * faces.
 */
const MIN_TALL_RATIO = 1.1;

/** A tall face covers the whole card. Any other is a portrait above the name, with neck and shoulders. */
export const isTallFace = ({ width, height }: Size): boolean => height / width > MIN_TALL_RATIO;

/** The mask for a tall face on a card: opaque where the face may be visible. */
export const faceMask = (generation: string | null | undefined): number =>
  generation === CardGeneration.EAFC ? wholeCardMask : upperCardMask;
