import { Canvas, useCanvasRef } from '@shopify/react-native-skia';
import { type ComponentRef, type ReactNode, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useCapturePart } from '../media/captureParts';
import type { PictureState } from '../media/captureRules';
import { type Load, SceneHostContext } from './useLoaded';
import { useSharpCopy } from './useSharpCopy';

interface DrawingCanvasProps {
  /** Gives the canvas its size. */
  style?: StyleProp<ViewStyle>;
  /** Captures wait while this is set: for what is still on its way, and isn't loaded by the scene itself. */
  pending?: boolean;
  /** Skia elements, whose properties may be shared values. No context from outside reaches them. */
  children: ReactNode;
}

interface StandingProps {
  onState: (state: PictureState) => void;
  onTakenOver: () => void;
}

/** A scene that throws is taken down whole, and Skia only logs it. Its layers must not be left out of a capture unsaid. */
function Standing({ onState, onTakenOver }: StandingProps) {
  useLayoutEffect(() => {
    onState('shown');
    return () => onState('missing');
  }, [onState]);
  useLayoutEffect(onTakenOver, [onTakenOver]);
  return null;
}

/** A live canvas. Each takes memory for all its pixels, so a screen has few. It takes no touches. */
export function DrawingCanvas({ style, pending, children }: DrawingCanvasProps) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const canvas = useCanvasRef();
  const [host] = useState(() => ({ loads: new Set<Load>() }));
  /** Skia takes a new scene over in its own time, and until then draws the one before. */
  const drawn = useRef<ReactNode>(undefined);
  const [sceneState, setSceneState] = useState<PictureState>('loading');
  const sharpCopy = useSharpCopy(box, canvas);
  const isLate = () => pending || (sceneState === 'shown' && drawn.current !== children);

  useCapturePart(box, {
    sharpCopy,
    retry: () => host.loads.forEach((load) => load.state === 'missing' && load.retry()),
    states: () => [isLate() ? 'loading' : sceneState, ...[...host.loads].map(({ state }) => state)],
  });

  const scene = useMemo(
    () => (
      <SceneHostContext value={host}>
        {children}
        <Standing onState={setSceneState} onTakenOver={() => void (drawn.current = children)} />
      </SceneHostContext>
    ),
    [host, children],
  );
  return (
    <View ref={box} collapsable={false} style={[styles.box, style]}>
      <Canvas ref={canvas} colorSpace="srgb" style={fill}>
        {scene}
      </Canvas>
    </View>
  );
}

// In the browser Skia hands its style straight to an element.
const fill = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' } as const;

const styles = StyleSheet.create({ box: { pointerEvents: 'none' } });
