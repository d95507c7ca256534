import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { ShortCard } from '../../cards/ShortCard';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import type { CapturedView } from '../../platform/media/captureParts';
import { Picture, ProgressButton } from '../../ui';
import type { SquadCard } from '../model/squadCard';
import { pitchGround, PitchView, type PitchViewProps } from '../pitch/PitchView';

const buttons = [
  { option: 'social', text: 'common.share', appearance: 'outline', status: 'basic' },
  { option: 'post', text: 'common.post' },
  { option: 'direct', text: 'common.directMessage' },
] as const;

export type ShareOption = (typeof buttons)[number]['option'];

export type PicturedSquad = Pick<
  PitchViewProps,
  'formation' | 'connections' | 'cards' | 'newChemistry' | 'managerNation' | 'managerLeague'
>;

interface Props {
  squad: PicturedSquad;
  pictureRef: CapturedView;
  busyWith: ShareOption | undefined;
  /** `side` is the width and height of the picture, in points. */
  onConfirm(option: ShareOption, side: number): void;
}

const renderPlayer = (cardWidth: number, cardHeight: number, card: SquadCard) => (
  <ShortCard player={card} cardWidth={cardWidth} cardHeight={cardHeight} hideAltPositions fullAvatar />
);

export function ShareSquad({ squad, pictureRef, busyWith, onConfirm }: Props) {
  const styles = useStyles();
  const { width: side } = useWindowDimensions();
  return (
    <ScrollView bounces={false} style={styles.screen} contentContainerStyle={styles.content}>
      <View ref={pictureRef} collapsable={false} style={styles.picture}>
        <Picture source={pitchGround(squad.newChemistry)} fit="fill" style={StyleSheet.absoluteFill} />
        <PitchView
          {...squad}
          shareMode
          transparentBackground
          showManager={squad.managerNation !== undefined && squad.managerLeague !== undefined}
          renderPlayer={renderPlayer}
        />
      </View>
      <View style={styles.buttons}>
        {buttons.map(({ option, text, ...look }) => (
          <ProgressButton
            {...look}
            key={option}
            size="medium"
            text={tr(text).toUpperCase()}
            pending={busyWith === option}
            disabled={busyWith !== undefined && busyWith !== option}
            onPress={() => onConfirm(option, side)}
          />
        ))}
      </View>
    </ScrollView>
  );
}

const useStyles = makeStyles((theme) => ({
  screen: { backgroundColor: theme['background-basic-color-1'] },
  content: { flexGrow: 1, justifyContent: 'space-between' },
  // Space under the goalkeeper's label, which would touch the edge.
  picture: { aspectRatio: 1, paddingBottom: '2.5%', overflow: 'hidden' },
  buttons: { gap: space(2), paddingHorizontal: space(4), paddingVertical: space(3) },
}));
