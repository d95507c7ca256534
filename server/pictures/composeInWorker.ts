import { svgDocument } from './drawing/svg.ts';
import { findRecipe } from './pictureFamilies.ts';
import type { Scene } from './scenes/Scene.ts';

export interface PictureOrder {
  /** The path below `/pictures`. It must have a recipe. */
  path: string;
  scene?: Scene;
}

/** Runs in a worker thread: a line-up is a megabyte of SVG, and composing it would block all requests. */
export function compose({ path, scene }: PictureOrder): string {
  const { draw, width } = findRecipe(path, scene)!;
  return svgDocument(draw(), width);
}
