import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { DialogButton, type Focusable } from '../dialogs/DialogButton';
import { Label } from '../dialogs/Label';
import { darkroom } from '../dialogs/look';
import { useFileUrl } from '../files/useFileUrl';
import { Spinner } from '../views/Spinner';
import { CropFrame, HANDLE_REACH } from './CropFrame';
import { firstFrame, fixedRatio, wholePixels } from './cropGeometry';
import { Darkroom } from './Darkroom';
import type { PickedMedia, PickerSettings, PixelRect, PixelSize } from './PickedMedia';

interface Props {
  picture: PickedMedia;
  settings: PickerSettings;
  onChoose(crop: PixelRect): void;
  onCancel(): void;
}

export function Cropper({ picture, settings, onChoose, onCancel }: Props) {
  const ratio = fixedRatio(settings);
  const uri = useFileUrl(picture.path);
  const chooseButton = useRef<Focusable>(null);
  const [frame, setFrame] = useState(() => firstFrame(picture, ratio));
  const [stage, setStage] = useState<PixelSize>();
  const [working, setWorking] = useState(false);

  const margins = HANDLE_REACH * 2;
  const scale = stage
    ? Math.min((stage.width - margins) / picture.width, (stage.height - margins) / picture.height)
    : 0;

  function choose() {
    setWorking(true);
    onChoose(wholePixels(frame, picture));
  }

  const controls = working ? (
    <View role="status" style={styles.working}>
      <Spinner color={darkroom.text} />
      <Label color={darkroom.hint}>{settings.loadingLabelText}</Label>
    </View>
  ) : (
    <>
      <DialogButton inRow tone="darkroom" text={settings.cropperCancelText} onPress={onCancel} />
      <DialogButton
        inRow
        ref={chooseButton}
        tone="accent"
        text={settings.cropperChooseText}
        onPress={choose}
      />
    </>
  );

  return (
    <Darkroom
      title={settings.cropperToolbarTitle}
      controls={controls}
      onCancel={onCancel}
      onShow={() => chooseButton.current?.focus()}
    >
      <View style={styles.stage} onLayout={({ nativeEvent }) => setStage(nativeEvent.layout)}>
        {scale > 0 && uri ? (
          <View style={styles.picture}>
            <Image
              source={{ uri }}
              resizeMethod="resize"
              style={{ width: picture.width * scale, height: picture.height * scale }}
            />
            <CropFrame frame={frame} picture={picture} ratio={ratio} scale={scale} onChange={setFrame} />
          </View>
        ) : null}
      </View>
    </Darkroom>
  );
}

const styles = StyleSheet.create({
  stage: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  picture: { padding: HANDLE_REACH },
  working: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
});
