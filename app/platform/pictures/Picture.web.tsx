import { type ComponentRef, type CSSProperties, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFileUrl } from '../files/useFileUrl';
import { RetryAtCapture } from '../media/captureParts';
import type { PictureProps } from './Picture';
import { pictureName } from './pictureName';
import { useRetry } from './useRetry';
import { useTintedUrl } from './useTintedUrl';

const fill = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  pointerEvents: 'none',
} as const;

const fits: Record<NonNullable<PictureProps['fit']>, CSSProperties> = {
  contain: { ...fill, objectFit: 'contain' },
  cover: { ...fill, objectFit: 'cover' },
  fill,
};

// Uses a plain <img>, because captures of a view blur CSS backgrounds and leave out masks and filters.
export function Picture({
  source,
  fallback,
  fit = 'cover',
  keepTop = false,
  tintColor,
  style,
  accessibilityLabel,
  onLoad,
  onShown,
  onError,
}: PictureProps) {
  const [failed, setFailed] = useState<string>();
  const wanted = urlOf(source);
  const { tintColor: styleTint, ...box } = StyleSheet.flatten(style) ?? {};
  const shown = wanted === undefined || wanted === failed ? urlOf(fallback) : wanted;
  const file = useFileUrl(shown);
  const url = useTintedUrl(file, (tintColor ?? styleTint) as string | undefined);
  const [broken, setBroken] = useState<string>();
  const hasImage = url !== undefined && url !== broken;
  // Without an <img>, this attribute tells a capture whether to wait for the picture.
  const mark = !hasImage &&
    (shown || wanted) && { dataSet: { picture: shown && !url ? 'loading' : 'missing' } };

  const view = useRef<ComponentRef<typeof View>>(null);

  function retry() {
    setFailed(undefined);
    setBroken(undefined);
  }
  useRetry(failed, retry);

  return (
    <View ref={view} {...mark} style={[styles.box, box]}>
      {!hasImage && failed !== undefined && <RetryAtCapture view={view} retry={retry} />}
      {hasImage && (
        <img
          // Without a key, a recycled list row would show its previous picture until the new one is loaded.
          key={file}
          src={url}
          alt={accessibilityLabel ?? ''}
          style={keepTop ? { ...fits[fit], objectPosition: 'top' } : fits[fit]}
          draggable={false}
          onLoad={
            (onLoad ?? onShown) &&
            (({ currentTarget }) => {
              onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight });
              onShown?.();
            })
          }
          onError={() => {
            setFailed(wanted);
            setBroken(url);
            onError?.();
          }}
        />
      )}
    </View>
  );
}

const urlOf = (source: PictureProps['source']) => pictureName(source)?.toString();

const styles = StyleSheet.create({ box: { overflow: 'hidden' } });
