/*
 * Shows the lives, score and level of the game in a row of three tappable groups. The panel reads
 * the values from the store while it renders and passes finished texts and icons down, so it
 * redraws after each answer or purchase. Tapping a group shows its explanation as a message and
 * leaves the game unchanged.
 */
import { observer } from 'mobx-react-lite';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { showInfo } from '../../core/errors/flashMessages';
import { space, TOUCH_TARGET } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Icon, Text, Touchable } from '../../ui';
import type { CardQuizStore } from './CardQuizStore';

const HEART_COLOR = '#FD354F';
const STAR_COLOR = '#F08E3D';
const ON_STAR_COLOR = '#12121A';
/**
 * Passed to showInfo with each explanation, in milliseconds.
 */
const EXPLANATION_MS = 5000;

/** The game's header: lives, score and level. A tap on one explains it. */
export const QuizPanel = observer(function QuizPanel({ game }: { game: CardQuizStore }) {
  // Read the store's values in this component, not in Group: Group is no observer and wouldn't
  // redraw by itself when they change.
  const { lives, scores, scoreBoost, difficulty } = game;
  // The key is built from the level, so the theme needs a colour for each entry of `difficulties`.
  const levelColor = useTheme()[`text-level-${difficulty}-color`];
  // A boost of 1 leaves the points unchanged and counts as none. Above 1 the star grows from 32 to
  // 40, as the factor is written on top of it.
  const boosted = scoreBoost > 1;
  const starSize = boosted ? 40 : 32;

  return (
    <View style={styles.panel}>
      <Group
        label={`${tr('screens.cardQuiz.lives')}, ${lives.count}`}
        explanation={
          game.hasLives
            ? tr('screens.cardQuiz.livesLeft', { count: lives.count })
            : tr('screens.cardQuiz.noLives')
        }
      >
        <Icon name="heart" width={26} height={26} fill={HEART_COLOR} />
        <Text category="s1">{lives.count}</Text>
      </Group>
      <Group
        label={`${tr('screens.cardQuiz.score')}, ${scores}`}
        explanation={tr(boosted ? 'screens.cardQuiz.scoreBoost' : 'screens.cardQuiz.noScoreBoost')}
      >
        <View style={styles.star}>
          <Icon name="star" width={starSize} height={starSize} fill={STAR_COLOR} />
          {boosted && <Text category="label" style={styles.boost}>{`x${scoreBoost}`}</Text>}
        </View>
        <Text category="s1">{scores}</Text>
      </Group>
      <Group explanation={tr('screens.cardQuiz.difficultyLevel')}>
        <Icon name="award" width={22} height={22} fill={levelColor} />
        <Text category="label" style={{ color: levelColor }}>
          {difficulty.toUpperCase()}
        </Text>
      </Group>
    </View>
  );
});

/**
 * The label gives lives and score a name, because their visible text is a bare number. The level
 * group passes none: its text already is the level's name.
 */
function Group({ label, explanation, children }: PropsWithChildren<{ label?: string; explanation: string }>) {
  return (
    <Touchable
      aria-label={label}
      onPress={() => showInfo(explanation, undefined, EXPLANATION_MS)}
      style={styles.group}
    >
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', justifyContent: 'center', gap: space(2) },
  group: { flexDirection: 'row', alignItems: 'center', gap: 2, minWidth: TOUCH_TARGET, height: TOUCH_TARGET },
  star: { alignItems: 'center', justifyContent: 'center' },
  boost: { position: 'absolute', paddingTop: 2, fontSize: 11, color: ON_STAR_COLOR },
});
