import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import * as images from '../../app/core/images';
import { radius, space } from '../../app/core/theme/metrics';
import { useTheme } from '../../app/core/theme/ThemeContext';
import { files } from '../../app/platform/files/files';
import { Button, ImageOverlay, PhotoBackground, Picture, Text } from '../../app/ui';
import { Frame, Story } from '../Story';

const { RemoteImage: _class, ...appPictures } = { ...images };
const pitch = images.pitchPerspective.imageSource;

export function PicturesPage() {
  const ground = { backgroundColor: useTheme()['background-basic-color-4'] };
  return (
    <>
      <Story title="Fits, and a fallback" row>
        {(['contain', 'cover', 'fill'] as const).map((fit) => (
          <Picture key={fit} source={images.emptyCard.imageSource} fit={fit} style={[styles.tile, ground]} />
        ))}
        <Picture
          source={{ uri: 'file:///gone.png' }}
          fallback={images.avatarPlaceholderThumb.imageSource}
          accessibilityLabel="Avatar"
          style={styles.tile}
        />
      </Story>
      <Snapshot />
      <Story title="App pictures" row>
        {Object.entries(appPictures).map(([name, { imageSource }]) => (
          <Picture
            key={name}
            source={imageSource}
            fit="contain"
            accessibilityLabel={name}
            style={[styles.tile, ground]}
          />
        ))}
      </Story>
      <Story title="Backgrounds">
        <Frame>
          <PhotoBackground source={pitch} style={styles.backdrop}>
            <Caption text="PhotoBackground" />
          </PhotoBackground>
        </Frame>
        <Frame>
          <PhotoBackground
            source={pitch}
            disableFilter
            resizeMode="cover"
            imageStyle={StyleSheet.absoluteFill}
            style={styles.backdrop}
          >
            <Caption text="Without the filter" />
          </PhotoBackground>
        </Frame>
        <Frame>
          <ImageOverlay source={images.screenBackground.imageSource} style={styles.backdrop}>
            <Caption text="ImageOverlay" />
          </ImageOverlay>
        </Frame>
      </Story>
    </>
  );
}

const Caption = ({ text }: { text: string }) => (
  <Text category="h6" status="control">
    {text}
  </Text>
);

/** Cards are shared as snapshots of views, so tint and fit must come through in one. */
function Snapshot() {
  const original = useRef<ComponentRef<typeof View>>(null);
  const [uri, setUri] = useState<string>();

  async function take() {
    const picture = await fetch(await captureRef(original, { result: 'data-uri' }));
    setUri(await files.write(new Uint8Array(await picture.arrayBuffer()), 'png'));
  }

  return (
    <Story title="Snapshot to a stored file" row>
      <View ref={original} collapsable={false} style={styles.original}>
        <Picture
          source={images.avatarPlaceholder.imageSource}
          fit="contain"
          tintColor="#FFB547"
          accessibilityLabel="Original"
          style={StyleSheet.absoluteFill}
        />
      </View>
      <Button status="basic" onPress={take}>
        Take
      </Button>
      {uri && <Picture source={{ uri }} accessibilityLabel="Snapshot" style={styles.original} />}
    </Story>
  );
}

const styles = StyleSheet.create({
  tile: { width: 72, height: 72, borderRadius: radius.small },
  original: { width: 96, height: 48, backgroundColor: '#1A6FE0' },
  backdrop: { height: 140, justifyContent: 'flex-end', padding: space(4) },
});
