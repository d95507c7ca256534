/*
 * A modal for trying out a chemistry style and level on a player. The level is state of this
 * component, while the applied style comes in from the parent. Tapping a style applies it at once
 * with the chosen level, whereas tapping a level changes nothing outside until a style or the
 * apply button is pressed. The component doesn't hide itself: it reports through its callbacks,
 * and the parent decides on `isVisible`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { chemistryIcon } from '../../cards/chemistryIcon';
import { chemistryStars } from '../../cards/slots/chemistryPictures';
import { capitalize } from '../../core/text/format';
import { radius, space, TOUCH_TARGET } from '../../core/theme/metrics';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { chemistryStyleGroups } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { ModalLayer } from '../../platform/dialogs/ModalLayer';
import { Button, Picture, Text, Touchable } from '../../ui';
import { type ChemistryPreview, noPreview } from './statTable';

interface Props {
  isVisible: boolean;
  /** The style that the screen currently applies. */
  chemistry: string | null;
  /** "Reset" applies a preview with no style and level 0. */
  onApply(preview: ChemistryPreview): void;
  /**
   * Called by the close button and passed to the layer as its escape handler. It carries no
   * preview, so a level chosen but not applied stays inside this component.
   */
  onClose(): void;
}

/**
 * Serves both as the visible heading and as the label of the modal layer.
 */
const TITLE = 'Select Player Chemistry';
/**
 * `as const` keeps the literal types, so `levelButton` accepts 1, 2 or 3 and not just any number.
 */
const levels = [1, 2, 3] as const;

/** Keep it mounted, so that it remembers the level while it is closed. */
export function ChemistryStyleSelector({ isVisible, chemistry, onApply, onClose }: Props) {
  const styles = useStyles();
  const ink = useTheme()['text-basic-color'];
  // Starts at 3 and isn't synchronised with what the parent has applied. After a reset, which
  // sends `noPreview`, the level chosen here is still selected.
  const [level, setLevel] = useState<number>(3);
  // Has to stay below the hooks, because React needs the same hooks to run on every render,
  // visible or not.
  if (!isVisible) return null;

  // The levels form a radio group. `chosen` comes last in the style array, so its border colour
  // replaces the one from `outlined`.
  const levelButton = (own: (typeof levels)[number]) => (
    <Touchable
      key={own}
      role="radio"
      aria-checked={own === level}
      aria-label={`${capitalize(tr('screens.squads.chemistry'))} ${own}`}
      onPress={() => setLevel(own)}
      style={[styles.level, own === level && styles.chosen]}
    >
      <Picture source={chemistryStars(own)} fit="contain" tintColor={ink} style={styles.icon} />
    </Touchable>
  );

  // With level 2 selected, a tap calls `onApply` with this style and level 2, without the apply
  // button. The highlight follows the `chemistry` prop, so it moves when the parent passes the new
  // style back.
  const styleButton = (style: string) => (
    <Touchable
      key={style}
      aria-selected={style === chemistry}
      onPress={() => onApply({ style, level })}
      style={[styles.style, style === chemistry && styles.chosen]}
    >
      <Picture source={chemistryIcon(style).imageSource} fit="contain" tintColor={ink} style={styles.icon} />
      <Text category={style === chemistry ? 's2' : 'p2'} numberOfLines={1}>
        {capitalize(style)}
      </Text>
    </Touchable>
  );

  // Common props of the three footer buttons. Without `as const`, `size` would widen to `string`.
  const footerButton = { size: 'small', style: styles.footerButton } as const;
  // The apply button sends the current style with the chosen level, which is the way to change the
  // level alone: a style applied at 3 becomes the same style at 1.
  return (
    <ModalLayer label={TITLE} onEscape={onClose}>
      <View style={[StyleSheet.absoluteFill, styles.backdrop]}>
        <View style={styles.box}>
          <Text role="heading" category="h6" style={styles.title}>
            {TITLE}
          </Text>
          <View role="radiogroup" style={styles.levels}>
            {levels.map(levelButton)}
          </View>
          <ScrollView style={styles.list} contentContainerStyle={styles.groups}>
            {chemistryStyleGroups.map((group) => (
              <View key={group.title} style={styles.group}>
                <Text category="s2" appearance="hint" style={styles.groupTitle}>
                  {group.title}
                </Text>
                {group.styles.map(styleButton)}
              </View>
            ))}
          </ScrollView>
          <View style={styles.footer}>
            <Button {...footerButton} appearance="outline" status="basic" onPress={() => onApply(noPreview)}>
              {tr('fantasySquad.reset')}
            </Button>
            <Button {...footerButton} appearance="outline" status="basic" onPress={onClose}>
              {tr('screens.chat.close')}
            </Button>
            <Button {...footerButton} onPress={() => onApply({ style: chemistry, level })}>
              {tr('common.apply')}
            </Button>
          </View>
        </View>
      </View>
    </ModalLayer>
  );
}

/**
 * Two style buttons of 48.5% fit in a line, and `space-between` leaves the remaining 3% as the
 * gap. The group's title takes 100%, which pushes the buttons onto the next line.
 */
const useStyles = makeStyles((theme) => {
  // Shared by the box and both kinds of button. Since unselected buttons have the border too,
  // `chosen` changes just colours and nothing shifts on selection.
  const outlined = { borderWidth: 1, borderColor: theme['border-basic-color-3'] };
  return {
    backdrop: {
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme['background-backdrop-color'],
    },
    box: {
      ...outlined,
      width: '88%',
      maxHeight: '86%',
      borderRadius: radius.large,
      backgroundColor: theme['background-basic-color-2'],
    },
    title: { marginTop: space(4), textAlign: 'center' },
    levels: { flexDirection: 'row', justifyContent: 'center', gap: space(3), paddingVertical: space(3) },
    level: {
      ...outlined,
      width: TOUCH_TARGET,
      height: TOUCH_TARGET,
      borderRadius: TOUCH_TARGET / 2,
      alignItems: 'center',
      justifyContent: 'center',
    },
    list: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: theme['border-basic-color-3'] },
    groups: { padding: space(3), gap: space(4) },
    group: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: space(2) },
    groupTitle: { width: '100%' },
    style: {
      ...outlined,
      width: '48.5%',
      height: TOUCH_TARGET,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space(2),
      paddingHorizontal: space(2),
      borderRadius: radius.small,
    },
    chosen: {
      borderColor: theme['text-primary-color'],
      backgroundColor: theme['color-primary-transparent-default'],
    },
    icon: { width: 28, height: 28 },
    footer: { flexDirection: 'row', gap: space(2), padding: space(3) },
    footerButton: { flexGrow: 1, flexShrink: 1, paddingHorizontal: space(2) },
  };
});
