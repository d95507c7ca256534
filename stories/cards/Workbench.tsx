/*
 * Tries out the optional inputs of the regular card on one sample. Taps and toggles each keep a
 * list in state, and every render turns both lists into props for the card. The card as it stands
 * can also be captured as a picture, which then appears below the buttons and stays until the next
 * capture replaces it.
 */
import { useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { logCatch } from '../../app/core/errors/logError';
import { space } from '../../app/core/theme/metrics';
import { CardOption } from '../../app/game/enums';
import type { ChemistryBonus } from '../../app/game/tables';
import { captureView } from '../../app/platform/media/captureView';
import { Button, Picture, Text, Toggle } from '../../app/ui';
import { SampleRegular } from './SampleCard';

const WIDTH = 280;

const bonus: ChemistryBonus = {
  pace: [{ diffStat: 5 }],
  shooting: [{ diffStat: 6 }],
  passing: [],
  dribbling: [],
  defending: [],
  physical: [],
};

/**
 * Each key serves as the label of a toggle and as its name in `switchedOn`. The value holds the
 * props that the card gets while the toggle is on, so a new entry here needs no other change.
 */
const switches = {
  Silhouette: { blur: true },
  Mirrored: { flip: true },
  'Chemistry bonus': { chemistryBonus: bonus },
  'First owner': { showFirstOwner: true },
  'Own chemistry style': { chemistry: 'Kovira' },
};

/**
 * Answers a new array, since React would ignore a state change that hands back the same one. With
 * "a" and "b" in the list, toggling "a" leaves "b", and toggling it again gives "b", "a". The
 * comma after `Item` keeps the type parameter from being read as a JSX tag.
 */
const toggled = <Item,>(items: Item[], item: Item) =>
  items.includes(item) ? items.filter((other) => other !== item) : [...items, item];

/** An interactive card: a tap hides or shows an element, if the season's layout allows it. */
export function Workbench({ season }: { season: string }) {
  const card = useRef<ComponentRef<typeof View>>(null);
  const [tapped, setTapped] = useState<CardOption>();
  const [hidden, setHidden] = useState<CardOption[]>([]);
  const [switchedOn, setSwitchedOn] = useState<string[]>([]);
  const [picture, setPicture] = useState<string>();

  // The last tap is kept apart from the hidden elements, so its name still shows after a second
  // tap has brought the element back.
  function onPress(option: CardOption) {
    setTapped(option);
    setHidden(toggled(hidden, option));
  }

  // A failed capture goes to the log handler and leaves the former picture in place.
  function takePicture() {
    captureView(card).then(setPicture, logCatch('Picture of a card'));
  }

  // The props of all active toggles are merged into one object: with "Mirrored" and "First owner"
  // on, it is `flip` and `showFirstOwner`. Toggles that are off contribute false, which
  // `Object.assign` skips. `collapsable={false}` stops React Native from dropping the wrapper as a
  // mere layout view, as the capture needs a native view behind the ref.
  return (
    <View style={styles.bench}>
      <View ref={card} collapsable={false} testID="workbench" style={styles.card}>
        <SampleRegular
          sample="Striker"
          season={season}
          width={WIDTH}
          hideElements={hidden}
          emptyAvatar={hidden.includes(CardOption.Image)}
          emptyNation={hidden.includes(CardOption.Nation)}
          emptyClub={hidden.includes(CardOption.Club)}
          emptyPosition={hidden.includes(CardOption.Position)}
          onPress={onPress}
          {...Object.assign(
            {},
            ...Object.entries(switches).map(([name, inputs]) => switchedOn.includes(name) && inputs),
          )}
        />
      </View>
      <Text appearance="hint">
        {tapped === undefined ? 'Tap an element' : `Tapped: ${CardOption[tapped]}`}
      </Text>
      {Object.keys(switches).map((name) => (
        <Toggle
          key={name}
          text={name}
          checked={switchedOn.includes(name)}
          onChange={() => setSwitchedOn(toggled(switchedOn, name))}
        />
      ))}
      <Button appearance="outline" onPress={() => setHidden([])}>
        Show everything
      </Button>
      <Button onPress={takePicture}>Take a picture</Button>
      {picture && (
        <Picture
          source={picture}
          fit="contain"
          accessibilityLabel="Picture of the card"
          style={styles.picture}
        />
      )}
    </View>
  );
}

/**
 * `alignSelf` shrinks the wrapper to the card, so a capture has no empty strip beside it.
 */
const styles = StyleSheet.create({
  bench: { gap: space(2), width: WIDTH },
  card: { alignSelf: 'flex-start' },
  picture: { width: WIDTH, height: WIDTH * 1.5 },
});
