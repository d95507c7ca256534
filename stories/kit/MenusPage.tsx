/*
 * Shows sliders, menu buttons and notification bars with live handlers. The two sliders are
 * controlled: each change is written to state and comes back as the value. Completed slides and
 * presses of the buttons and of the two notifications in the frame share one "last" value, so its
 * Outcome in the first story also reacts to what is pressed further down.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { screenBackground } from '../../app/core/media/images';
import { UnassignedPlayersNotification, UserRewardNotification } from '../../app/social/banners';
import {
  ImageOverlay,
  MenuButton,
  type MenuItem,
  NotificationBar,
  RangeSlider,
  Slider,
  StickerIcon,
} from '../../app/ui';
import { Frame, Outcome, Story } from '../Story';

/**
 * The handler is left out because the page adds one per item when it renders. The title serves as
 * React key and as the reported value, so titles have to be unique.
 */
const items: Omit<MenuItem, 'onPress'>[] = [
  { title: 'add image', icon: 'image-outline' },
  { title: 'sticker', customIcon: StickerIcon, newKey: 'storySticker' },
  { title: 'copy', icon: 'copy-outline' },
  { title: 'color', icon: 'color-palette-outline', open: true },
  { title: 'PNG file', icon: 'download-outline', textTransform: 'none' },
];

export function MenusPage() {
  const [opacity, setOpacity] = useState(0.5);
  // The lower bound comes first, in the same order as the two accessibility labels, and both stay
  // in the slider's range of 40 to 99.
  const [rating, setRating] = useState<[number, number]>([60, 90]);
  // Typed unknown because it receives values of different kinds: what the sliders hand to
  // onComplete, and strings from the presses.
  const [last, setLast] = useState<unknown>();
  return (
    <>
      <Story title="Slider">
        <Slider
          accessibilityLabel="Opacity"
          min={0}
          max={1}
          step={0.1}
          value={opacity}
          onChange={setOpacity}
          onComplete={setLast}
        />
        <RangeSlider
          accessibilityLabel={['Lowest rating', 'Highest rating']}
          min={40}
          max={99}
          step={1}
          value={rating}
          onChange={setRating}
          onComplete={setLast}
        />
        <Outcome value={last} />
      </Story>
      <Story title="MenuButton">
        <View style={{ flexDirection: 'row' }}>
          {items.map((item) => (
            <MenuButton key={item.title} item={{ ...item, onPress: () => setLast(item.title) }} />
          ))}
        </View>
      </Story>
      <Story title="NotificationBar">
        <NotificationBar iconName="heart-outline" title="A bar that only tells" />
        <Frame>
          <ImageOverlay source={screenBackground.imageSource} style={{ height: 160 }}>
            <UserRewardNotification onPress={() => setLast('rewards')} />
            <UnassignedPlayersNotification count={2} onPress={() => setLast('unassigned')} />
          </ImageOverlay>
        </Frame>
      </Story>
    </>
  );
}
