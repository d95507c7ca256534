/*
 * Draws prices as a filled curve, with three price labels on the left, a few dates below and a
 * pointer layer on top. PriceChart derives the plot's size from the window and the insets, places
 * the points once and gives the same placed points to the dates, the curve and the pointer, so
 * they agree on every x. Curve then uncovers the finished drawing from left to right.
 */
import { useId } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { CSSAnimationProperties } from 'react-native-reanimated';
import Svg, { Circle, Defs, Line, LinearGradient, Path, Stop } from 'react-native-svg';

import type { Size } from '../../core/geometry';
import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { priceFormat } from '../../i18n/numbers';
import { MovingView, Text } from '../../ui';
import { axisValues, type ChartPoint, labelledPoints, type PlacedPoint, placePoints } from './chartGeometry';
import { ChartPointer } from './ChartPointer';

const CHART_HEIGHT = 160;

/**
 * Room for the labels around the plot: prices go to the left, dates below. It leaves a plot 160 -
 * 22 - 34 = 104 high.
 */
const inset = { left: 68, right: 28, top: 22, bottom: 34 };
/**
 * A date is centred on its point by moving it half of this, 30, to the left.
 */
const DATE_WIDTH = 60;
/** The space around the plot for the width of the line. */
const BLEED = 6;

function Curve({ points, plot }: { points: PlacedPoint[]; plot: Size }) {
  const theme = useTheme();
  // Gives each curve a gradient id of its own, because on the web SVG ids are shared by the whole
  // document.
  const gradient = useId();
  const stroke = theme['color-danger-active-border'];
  // Points at (0, 104) and (150, 0) become `M0.0,104.0L150.0,0.0`. The filled area extends this
  // string down to the axis and back to x 0.
  const line = `M${points.map(({ x, y }) => `${x.toFixed(1)},${y.toFixed(1)}`).join('L')}`;
  // The view starts at -BLEED and so does the viewBox, so plot coordinates still match the labels,
  // while a thick line or the circle at an edge isn't clipped.
  const width = plot.width + 2 * BLEED;
  const height = plot.height + 2 * BLEED;
  // Animates the clipping wrapper while the Svg inside keeps its full width, so the curve is
  // uncovered and not stretched.
  const drawnIn: CSSAnimationProperties = {
    animationName: { from: { width: 0 }, to: { width } },
    animationDuration: 600,
    animationTimingFunction: 'ease-out',
  };
  return (
    <MovingView style={[styles.curve, { width, height }]} motion={drawnIn}>
      <Svg width={width} height={height} viewBox={`${-BLEED} ${-BLEED} ${width} ${height}`}>
        <Defs>
          <LinearGradient id={gradient} x1={0} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor="#FF4B2B" stopOpacity={0.7} />
            <Stop offset={1} stopColor="#FF416C" stopOpacity={0.1} />
          </LinearGradient>
        </Defs>
        <Line x2={plot.width} y1={plot.height} y2={plot.height} stroke={theme['background-basic-color-3']} />
        {points.length === 1 ? (
          <Circle cx={points[0]?.x} cy={points[0]?.y} r={4} fill={stroke} />
        ) : (
          <>
            <Path d={`${line}V${plot.height}H0Z`} fill={`url(#${gradient})`} />
            <Path d={line} fill="none" stroke={stroke} strokeWidth={4} strokeLinejoin="round" />
          </>
        )}
      </Svg>
    </MovingView>
  );
}

/** A line chart of daily prices, with a pointer that follows finger and mouse. Needs at least one point. */
export function PriceChart({ points }: { points: readonly ChartPoint[] }) {
  const { width } = useWindowDimensions();
  const { box } = useBoxStyle();
  // A window 390 wide gives a plot of 294 by 104. The price labels then sit at 0, 52 and 104, each
  // raised by 7, half of their line height.
  const plot = { width: width - inset.left - inset.right, height: CHART_HEIGHT - inset.top - inset.bottom };
  const placed = placePoints(points, plot);
  return (
    <View style={[box, { width }]}>
      <View style={[styles.plot, plot]}>
        {axisValues(points.map(({ value }) => value)).map((value, index) => (
          <Text
            key={value}
            appearance="hint"
            numberOfLines={1}
            style={[styles.label, styles.price, { top: (index * plot.height) / 2 - 7 }]}
          >
            {priceFormat(value)}
          </Text>
        ))}
        {labelledPoints(placed).map(({ x, date }) => (
          <Text key={x} appearance="hint" style={[styles.label, styles.date, { left: x - DATE_WIDTH / 2 }]}>
            {date}
          </Text>
        ))}
        <Curve points={placed} plot={plot} />
      </View>
      <ChartPointer points={placed} plot={{ x: inset.left, y: inset.top, ...plot }} />
    </View>
  );
}

/**
 * Shared with PlayerPriceChart, whose loading and error states thus have the chart's height, and
 * the content below doesn't jump when the chart arrives.
 */
export const useBoxStyle = makeStyles((theme) => ({
  box: {
    height: CHART_HEIGHT,
    borderRadius: 3,
    backgroundColor: theme['background-basic-color-2'],
  },
}));

/**
 * Labels are placed relative to the plot, so negative offsets move them out into the insets.
 */
const styles = StyleSheet.create({
  plot: { position: 'absolute', left: inset.left, top: inset.top },
  curve: { position: 'absolute', left: -BLEED, top: -BLEED, overflow: 'hidden' },
  label: { position: 'absolute', fontSize: 10, lineHeight: 14 },
  price: { left: -inset.left, width: inset.left - space(2), textAlign: 'right' },
  date: { bottom: -22, width: DATE_WIDTH, textAlign: 'center' },
});
