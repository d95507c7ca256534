import { Circle, Image, Rect } from '@shopify/react-native-skia';
import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

import { logo } from '../../app/core/media/images';
import { DrawingCanvas } from '../../app/platform/drawing/DrawingCanvas';
import { useLoadedImage } from '../../app/platform/drawing/loadImage';
import { StillDrawing } from '../../app/platform/drawing/StillDrawing';
import { urls } from '../../app/platform/backend/urls';
import { captureView } from '../../app/platform/media/captureView';
import { NotCaptured } from '../../app/platform/media/NotCaptured';
import { Button, Picture, type PictureSource } from '../../app/ui';
import { Outcome, Story } from '../Story';

const size = { width: 150, height: 100 };

function Scene({ photo, ballX }: { photo: PictureSource; ballX: number | SharedValue<number> }) {
  return (
    <>
      <Rect x={0} y={0} width={100} height={50} color="#1A6FE0" />
      <Rect x={10.25} y={0} width={0.25} height={50} color="#FFFFFF" />
      <Circle cx={ballX} cy={25} r={12} color="#FFB547" />
      <Image image={useLoadedImage(photo)} x={100} y={0} width={50} height={50} fit="cover" />
    </>
  );
}

export function DrawingPage() {
  const view = useRef<ComponentRef<typeof View>>(null);
  const ballX = useSharedValue(30);
  const [photo, setPhoto] = useState<PictureSource>(logo.imageSource);
  const [result, setResult] = useState<{ uri?: string; outcome?: string }>({});

  function capture(without?: string[]) {
    setResult({});
    captureView(view, { width: 600, without }).then(
      (uri) => setResult({ uri }),
      (error: Error) => setResult({ outcome: error.message }),
    );
  }

  function captureLatePhoto() {
    setPhoto(`${urls.pictures}/assets/legacyCard.png`);
    capture();
  }

  return (
    <>
      <Story title="DrawingCanvas, and its capture" row>
        <View ref={view} testID="drawn" collapsable={false} style={size}>
          <DrawingCanvas style={StyleSheet.absoluteFill}>
            <Scene photo={photo} ballX={ballX} />
          </DrawingCanvas>
          <NotCaptured style={[styles.patch, styles.frame]} />
          <NotCaptured name="mark" style={[styles.patch, styles.mark]} />
        </View>
        <Picture source={result.uri} accessibilityLabel="Captured" style={size} />
        <Button status="basic" onPress={() => ballX.set(ballX.get() === 30 ? 70 : 30)}>
          Move the ball
        </Button>
        <Button status="basic" onPress={() => capture()}>
          Capture
        </Button>
        <Button status="basic" onPress={() => capture(['mark'])}>
          Without the mark
        </Button>
        <Button status="basic" onPress={captureLatePhoto}>
          With a late photo
        </Button>
        <Outcome value={result.outcome} />
      </Story>
      <Story title="StillDrawing" row>
        <StillDrawing name="gallery" accessibilityLabel="Still" width={150} height={50}>
          <Scene photo={logo.imageSource} ballX={50} />
        </StillDrawing>
      </Story>
    </>
  );
}

const styles = StyleSheet.create({
  patch: { position: 'absolute', top: 60, width: 40, height: 40 },
  frame: { left: 0, backgroundColor: '#FF3D71' },
  mark: { left: 50, backgroundColor: '#35D185' },
});
