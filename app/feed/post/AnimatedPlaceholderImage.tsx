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
  /** Sets the size of the box, which doesn't depend on the picture. */
  style: ViewProps['style'];
}

/** A post's picture, with a placeholder while it loads and a message if it can't be loaded. */
export function AnimatedPlaceholderImage({ uri, fit, style, ...rest }: Props) {
  const styles = useStyles();
  // Only the view's first picture fades in. A row that scrolls back into view shows its picture at once.
  const [placeholder, setPlaceholder] = useState<'shown' | 'fading' | 'gone'>('shown');
  // Counted by URL, or a recycled row would pass its failures on to the next post.
  const [failed, setFailed] = useState({ uri, times: 0 });
  const failures = failed.uri === uri ? failed.times : 0;
  const missing = failures > RETRIES;
  useRetry(missing ? uri : undefined, () => setFailed({ uri, times: 0 }));

  useEffect(() => {
    if (placeholder !== 'fading') return;
    const timer = setTimeout(() => setPlaceholder('gone'), FADE_MS);
    return () => clearTimeout(timer);
  }, [placeholder]);

  if (missing) {
    return (
      <View style={[styles.box, style]}>
        <PulsingIcon name="slash-outline" />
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
          onLoad={placeholder === 'shown' ? () => setPlaceholder('fading') : undefined}
          onError={() => setFailed({ uri, times: failures + 1 })}
        />
      </PinchableView>
      {placeholder !== 'gone' && (
        <Animated.View
          style={[styles.box, styles.placeholder, fade, { opacity: placeholder === 'shown' ? 1 : 0 }]}
        >
          <PulsingIcon name="image-outline" />
        </Animated.View>
      )}
    </View>
  );
}

function PulsingIcon({ name }: { name: GlyphName }) {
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
  placeholder: { position: 'absolute', inset: 0, zIndex: -1, pointerEvents: 'none' },
}));
