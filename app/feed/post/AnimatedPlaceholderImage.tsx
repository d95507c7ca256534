import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';

import { space } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { useRetry } from '../../platform/pictures/useRetry';
import { type GlyphName, Icon, MovingView, Picture, Text } from '../../ui';
import { PinchableView } from './PinchableView';

const RETRIES = 3;
const FADE_MS = 500;
const fade = { transitionProperty: 'opacity', transitionDuration: FADE_MS } as const;

const breathing: CSSAnimationProperties = {
  animationName: { from: { opacity: 0.35 }, to: { opacity: 1 } },
  animationDuration: 900,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
};

interface Props extends ViewProps {
  uri: string;
  fit: 'fill' | 'contain';
  /** Gives the box its size, which never depends on the picture. */
  style: ViewProps['style'];
}

/** A post's picture, with what stands in for it while it loads and when it can't. */
export function AnimatedPlaceholderImage({ uri, fit, style, ...rest }: Props) {
  const styles = useStyles();
  // Only a view's first picture is unveiled: a row that scrolls back into sight has its own at once.
  const [veil, setVeil] = useState<'down' | 'lifting' | 'gone'>('down');
  // Counted by address, or a recycled row would pass its failures on to the next post.
  const [failed, setFailed] = useState({ uri, times: 0 });
  const failures = failed.uri === uri ? failed.times : 0;
  const missing = failures > RETRIES;
  useRetry(missing ? uri : undefined, () => setFailed({ uri, times: 0 }));

  useEffect(() => {
    if (veil !== 'lifting') return;
    const timer = setTimeout(() => setVeil('gone'), FADE_MS);
    return () => clearTimeout(timer);
  }, [veil]);

  if (missing) {
    return (
      <View style={[styles.box, style]}>
        <Sign name="slash-outline" />
        <Text category="p2" appearance="hint">
          {tr('errors.pictureMissing')}
        </Text>
      </View>
    );
  }
  return (
    <View {...rest} style={[styles.box, style]}>
      <PinchableView>
        <Picture
          key={failures}
          source={{ uri }}
          fit={fit}
          style={StyleSheet.absoluteFill}
          onLoad={veil === 'down' ? () => setVeil('lifting') : undefined}
          onError={() => setFailed({ uri, times: failures + 1 })}
        />
      </PinchableView>
      {veil !== 'gone' && (
        <Animated.View style={[styles.box, styles.veil, fade, { opacity: veil === 'down' ? 1 : 0 }]}>
          <Sign name="image-outline" />
        </Animated.View>
      )}
    </View>
  );
}

function Sign({ name }: { name: GlyphName }) {
  const color = useTheme()['text-disabled-color'];
  return (
    <MovingView motion={breathing}>
      <Icon name={name} width={48} height={48} tintColor={color} />
    </MovingView>
  );
}

const useStyles = makeStyles((theme) => ({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(2),
    overflow: 'hidden',
    backgroundColor: theme['background-basic-color-2'],
  },
  veil: { position: 'absolute', inset: 0, zIndex: -1, pointerEvents: 'none' },
}));
