import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { tr } from '../../i18n/tr';
import type { Focusable } from '../dialogs/DialogButton';
import { Glyph } from '../dialogs/Glyph';
import { darkroom } from '../dialogs/look';
import { Spinner } from '../views/Spinner';
import { canvasFile } from './canvasFile';
import { Darkroom } from './Darkroom';
import type { PickedMedia } from './PickedMedia';

const PHOTO_QUALITY = 0.95;

const stopCamera = (stream?: MediaStream) => stream?.getTracks().forEach((track) => track.stop());

/** The browser's replacement for a phone's camera app. If the user cancels, `onDone` gets no outcome. */
export function BrowserCamera({ onDone }: { onDone(outcome?: PickedMedia | Error): void }) {
  const video = useRef<HTMLVideoElement>(null);
  const shutter = useRef<Focusable>(null);
  const [wantedId, setWantedId] = useState<string>();
  const [running, setRunning] = useState<{ mirrored: boolean; nextId?: string }>();
  const [ready, setReady] = useState(false);

  useEffect(() => {
    let stream: MediaStream | undefined;
    let open = true;
    async function start() {
      const choice = wantedId ? { deviceId: { exact: wantedId } } : { facingMode: 'environment' };
      stream = await navigator.mediaDevices.getUserMedia({ video: { ...choice, width: { ideal: 1920 } } });
      const cameras = (await navigator.mediaDevices.enumerateDevices()).filter(
        ({ kind }) => kind === 'videoinput',
      );
      // The user may have closed the camera during the browser's question. Then its light must go off.
      if (!open || !video.current) return stopCamera(stream);
      const { deviceId, facingMode } = stream.getVideoTracks()[0]?.getSettings() ?? {};
      const next =
        cameras[(cameras.findIndex((camera) => camera.deviceId === deviceId) + 1) % cameras.length];
      video.current.srcObject = stream;
      setRunning({
        mirrored: facingMode !== 'environment',
        nextId: cameras.length > 1 ? next?.deviceId : undefined,
      });
    }
    start().catch((error: Error) => open && onDone(error));
    return () => {
      open = false;
      stopCamera(stream);
    };
  }, [wantedId, onDone]);

  useEffect(() => {
    if (ready) shutter.current?.focus();
  }, [ready]);

  function takePhoto() {
    if (!video.current) return;
    setReady(false);
    const size = { width: video.current.videoWidth, height: video.current.videoHeight };
    canvasFile(video.current, {
      crop: { x: 0, y: 0, ...size },
      size,
      format: 'jpg',
      quality: PHOTO_QUALITY,
    }).then(onDone, onDone);
  }

  function switchCamera() {
    setReady(false);
    setWantedId(running?.nextId);
  }

  const controls = (
    <>
      <RoundButton glyph="close" label={tr('common.cancel')} onPress={() => onDone()} />
      <Pressable
        ref={shutter}
        role="button"
        aria-label={tr('browser.takePhoto')}
        disabled={!ready}
        onPress={takePhoto}
        style={({ pressed }) => [styles.shutter, { opacity: ready && !pressed ? 1 : 0.5 }]}
      >
        <View style={styles.shutterCore} />
      </Pressable>
      {running?.nextId ? (
        <RoundButton glyph="switchCamera" label={tr('browser.switchCamera')} onPress={switchCamera} />
      ) : (
        <View style={styles.place} />
      )}
    </>
  );

  return (
    <Darkroom title={tr('browser.camera')} controls={controls} onCancel={() => onDone()}>
      <video
        ref={video}
        autoPlay
        playsInline
        muted
        onPlaying={() => setReady(true)}
        style={{
          position: 'absolute',
          width: '100%',
          height: '100%',
          transform: running?.mirrored ? 'scaleX(-1)' : undefined,
        }}
      />
      {ready ? null : <Spinner color={darkroom.text} style={StyleSheet.absoluteFill} />}
    </Darkroom>
  );
}

function RoundButton({
  glyph,
  label,
  onPress,
}: {
  glyph: 'close' | 'switchCamera';
  label: string;
  onPress(): void;
}) {
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={[styles.place, styles.round]}>
      <Glyph name={glyph} size={22} color={darkroom.text} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  place: { width: 48, height: 48 },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: darkroom.control,
  },
  shutter: {
    width: 72,
    height: 72,
    padding: 4,
    borderRadius: 36,
    borderWidth: 3,
    borderColor: darkroom.text,
  },
  shutterCore: { flex: 1, borderRadius: 32, backgroundColor: darkroom.text },
});
