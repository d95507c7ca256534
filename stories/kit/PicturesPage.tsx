/*
 * Shows how pictures fill their space, then the whole set of app images, the background components
 * and the logo. The page has no state: the pictures come from the images module and the colour
 * behind the tiles from the current theme. Two backgrounds share one source, so that they differ
 * in their props and not in the photo.
 */
import { StyleSheet, View } from 'react-native';

import * as images from '../../app/core/media/images';
import { radius, space } from '../../app/core/theme/metrics';
import { useTheme } from '../../app/core/theme/ThemeContext';
import { ImageOverlay, Logo, PhotoBackground, Picture, Text } from '../../app/ui';
import { Frame, Story } from '../Story';

/**
 * Shared by the backgrounds with and without the filter, which makes the two directly comparable.
 */
const pitch = images.pitchPerspective.imageSource;

export function PicturesPage() {
  // The colour shows the part of a tile that a picture leaves bare, for example beside an image
  // drawn with "contain". The theme is read here, at the top level, because a hook may not be
  // called inside the map callbacks below.
  const ground = { backgroundColor: useTheme()['background-basic-color-4'] };
  return (
    <>
      <Story title="Fits, and a fallback" row>
        {(['contain', 'cover', 'fill'] as const).map((fit) => (
          <Picture key={fit} source={images.emptyCard.imageSource} fit={fit} style={[styles.tile, ground]} />
        ))}
        <Picture source={images.emptyCard.imageSource} keepTop style={[styles.tile, ground]} />
        <Picture
          source={{ uri: 'file:///gone.png' }}
          fallback={images.avatarPlaceholderThumb.imageSource}
          accessibilityLabel="Avatar"
          style={styles.tile}
        />
      </Story>
      <Story title="App pictures" row>
        {Object.entries(images).map(([name, { imageSource }]) => (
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
      <Story title="Logo">
        <View style={styles.grass}>
          <Logo width={100} />
          <Logo width={30} style={styles.smallLogo} />
        </View>
      </Story>
    </>
  );
}

/**
 * Declared after the page that uses it, which works because the page reads it when rendering, and
 * by then the module has been evaluated.
 */
const Caption = ({ text }: { text: string }) => (
  <Text category="h6" status="control">
    {text}
  </Text>
);

/**
 * The small logo is positioned absolutely, which takes it out of the layout, so the large one
 * stays centred. The backdrop pushes its caption to the bottom edge.
 */
const styles = StyleSheet.create({
  grass: { height: 200, alignItems: 'center', justifyContent: 'center', backgroundColor: 'green' },
  smallLogo: { position: 'absolute', right: 7, bottom: 7 },
  tile: { width: 72, height: 72, borderRadius: radius.small },
  backdrop: { height: 140, justifyContent: 'flex-end', padding: space(4) },
});
