// The steps that filters are made of. A step receives the result of the step before it, and draws it changed.
import {
  Blur,
  ColorMatrix,
  DisplacementMap,
  Fill,
  FractalNoise,
  Group,
  type GroupProps,
  ImageShader,
  LinearGradient,
  Paint,
  RadialGradient,
  type SkImage,
} from '@shopify/react-native-skia';
import type { ReactNode } from 'react';

import type { Size } from '../../../core/geometry';
import { smoothSampling, useLoadedImage } from '../../../platform/drawing/loadImage';
import type { Point } from '../../model/geometry';
import { contrast, grayscale, invert, type Matrix, threshold, unchanged } from './colorMatrices';

interface Stage extends Size {
  /**
   * The original picture with its transparent parts. Steps that mix neighbouring pixels start from it, or a
   * cut-out would get a dark rim.
   */
  picture: ReactNode;
  /** The pixels that a radius of 1 covers. */
  unit: number;
}

export type Step = (under: ReactNode, stage: Stage) => ReactNode;

type BlendMode = GroupProps['blendMode'];

/** Applies the matrices one after the other. The result is opaque; `cutTo` restores the outline later. */
export const opaqueColors = (matrices: Matrix[]) =>
  matrices.reduce<ReactNode>(
    (before, matrix) => (
      <ColorMatrix matrix={[...matrix.flatMap(([r, g, b, added = 0]) => [r, g, b, 0, added]), 0, 0, 0, 0, 1]}>
        {before}
      </ColorMatrix>
    ),
    undefined,
  );

const layer = (content: ReactNode, filter?: ReactNode, blendMode?: BlendMode) => (
  <Group layer={<Paint blendMode={blendMode}>{filter}</Paint>}>{content}</Group>
);

export const colors =
  (...matrices: Matrix[]): Step =>
  (under) =>
    layer(under, opaqueColors(matrices));

/** Blends a colour or a gradient onto the picture. */
export const coat =
  (blendMode: BlendMode, paint: string | ((size: Size) => ReactNode)): Step =>
  (under, stage) => (
    <>
      {under}
      {typeof paint === 'string' ? (
        <Fill blendMode={blendMode} color={paint} />
      ) : (
        <Fill blendMode={blendMode}>{paint(stage)}</Fill>
      )}
    </>
  );

/** A gradient that starts at the upper edge and covers this share of the height. */
export const downwards =
  (stops: string[], positions?: number[], share = 1) =>
  ({ height }: Size) => (
    <LinearGradient
      start={{ x: 0, y: 0 }}
      end={{ x: 0, y: share * height }}
      colors={stops}
      positions={positions}
    />
  );

/** A radial gradient around the middle. Its radius is 70 % of the smaller side. */
export const outwards =
  (stops: string[], positions?: number[]) =>
  ({ width, height }: Size) => (
    <RadialGradient
      c={{ x: width / 2, y: height / 2 }}
      r={0.7 * Math.min(width, height)}
      colors={stops}
      positions={positions}
    />
  );

/** Keeps only what lies on the picture's opaque parts. An `Image` would leave a thin line along its edge. */
export function cutTo(image: SkImage, { width, height }: Size) {
  return (
    <Fill blendMode="dstIn">
      <ImageShader
        image={image}
        fit="fill"
        rect={{ x: 0, y: 0, width, height }}
        tx="clamp"
        ty="clamp"
        sampling={smoothSampling}
      />
    </Fill>
  );
}

function Mask({ source, ...size }: Size & { source: number }) {
  const image = useLoadedImage(source);
  return image && cutTo(image, size);
}

/** Keeps the picture where the mask, stretched over it, is opaque. */
export const masked =
  (mask: number): Step =>
  (under, { width, height }) => (
    <>
      {under}
      <Mask source={mask} {...{ width, height }} />
    </>
  );

const blurred = (content: ReactNode, sigma: number) =>
  layer(layer(content, sigma > 0 && <Blur blur={sigma} />), opaqueColors([unchanged]));

export const gaussianBlur =
  (radius: number): Step =>
  (_, { picture, unit }) =>
    blurred(picture, radius * unit);

/** The mean of the picture and of its copies, each moved by one of the offsets. */
const mean = (picture: ReactNode, offsets: Point[], reach: number) =>
  [{ x: 0, y: 0 }, ...offsets].map(({ x, y }, index) => (
    <Group
      key={index}
      opacity={1 / (index + 1)}
      transform={[{ translateX: Math.round(x * reach) }, { translateY: Math.round(y * reach) }]}
    >
      {picture}
    </Group>
  ));

/** Blurs each point over a shape that the offsets sample. A slight blur closes the gaps between them. */
const shapedBlur =
  (offsets: Point[]) =>
  (radius: number): Step =>
  (_, { picture, unit }) =>
    blurred(mean(picture, offsets, radius * unit), 0.3 * radius * unit);

const across = [-0.7, 0, 0.7];

export const boxBlur = shapedBlur(
  across.flatMap((x) => across.map((y) => ({ x, y }))).filter(({ x, y }) => x || y),
);

const GOLDEN_ANGLE = 2.39996;

export const discBlur = shapedBlur(
  Array.from({ length: 12 }, (_, index) => {
    const away = Math.sqrt((index + 1) / 12);
    return { x: away * Math.cos(index * GOLDEN_ANGLE), y: away * Math.sin(index * GOLDEN_ANGLE) };
  }),
);

/** Mid grey where the picture is flat, lighter or darker where it changes along the diagonal. */
const slopes = (under: ReactNode, unit: number) => (
  <>
    {under}
    <Group layer={<Paint opacity={0.5} />}>
      {layer(
        <>
          {under}
          <Group transform={[{ translateX: Math.round(1.4 * unit) }, { translateY: Math.round(1.4 * unit) }]}>
            {under}
          </Group>
        </>,
        opaqueColors([invert]),
      )}
    </Group>
  </>
);

export const emboss: Step = (under, { unit }) => (
  <>
    {under}
    {layer(slopes(under, unit), opaqueColors([grayscale(1), contrast(5)]), 'hardLight')}
  </>
);

/** Black lines along the edges. */
export const inked: Step = (under, { unit }) => (
  <>
    {under}
    {layer(slopes(under, unit), opaqueColors([threshold(9)]), 'multiply')}
    {layer(slopes(under, unit), opaqueColors([invert, threshold(9)]), 'multiply')}
  </>
);

export const fuzzyGlass: Step = (under, { picture, unit }) => (
  <>
    {under}
    {layer(
      picture,
      <DisplacementMap channelX="r" channelY="g" scale={36 * unit}>
        <FractalNoise freqX={0.23 / unit} freqY={0.23 / unit} octaves={1} />
      </DisplacementMap>,
    )}
  </>
);
