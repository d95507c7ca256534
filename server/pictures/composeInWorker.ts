import { svgDocument } from './drawing/svg.ts';
import { findRecipe } from './pictureFamilies.ts';
import type { Scene } from './scenes/Scene.ts';

export interface PictureOrder {
  /** Below the store's base, and known to have a recipe. */
  path: string;
  scene?: Scene;
}

/** Runs on a thread of its own: a line-up is a megabyte of SVG, and writing it would hold up every request. */
export function compose({ path, scene }: PictureOrder): string {
  const { draw, width } = findRecipe(path, scene)!;
  return svgDocument(draw(), width);
}
