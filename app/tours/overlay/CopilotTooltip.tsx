/*
 * Draws the content of a tour bubble: the step's text, a position badge and the buttons that drive
 * the tour. It holds no tour state: `shown` comes in as a prop, and a press calls the store, which
 * decides what is shown next. `TourOverlay` wraps it in a bubble keyed by step, so a new step
 * mounts a new tooltip.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { takeFocus } from '../../platform/views/focus';
import { Button, type Copilot, Text, textStyle } from '../../ui';
import type { ShownStep, TourStore } from '../TourStore';

/**
 * Half of the badge's height and least width: one or two short numbers give a circle of 28, longer
 * text widens it to a pill.
 */
const STEP_NUMBER_RADIUS = 14;

export function CopilotTooltip({ store, shown }: { store: TourStore; shown: ShownStep }) {
  const styles = useStyles();
  const { text, tutorial } = shown.target.context.step;
  // `stepNumber` counts from 0. With 3 steps, 0 and 1 have a next step, and 2 gets the "finish"
  // label and action.
  const hasNext = shown.stepNumber + 1 < shown.totalSteps;
  const dialog: Copilot['ref'] = useRef(null);
  const nextButton: Copilot['ref'] = useRef(null);

  // The focus lets Enter press the next button, and a screen reader read the text.
  useEffect(() => {
    // Must run before the button takes the focus, or the dialog would have the last word. The
    // returned function is the effect's cleanup. The empty dependency list is enough because a new
    // step remounts the tooltip.
    const returnFocus = takeFocus(dialog.current);
    nextButton.current?.focus();
    return returnFocus;
  }, []);

  // A step with a tutorial offers "learn more" in place of "skip", even when it is the last one.
  // Without a tutorial, the last step has no "skip", since its main button already finishes the
  // tour.
  return (
    <View ref={dialog} role="dialog" aria-modal aria-label={text} style={styles.tooltip}>
      <Text category="p2" style={styles.text}>
        {text}
      </Text>
      <View style={styles.foot}>
        <StepNumber {...shown} />
        <View style={styles.buttons}>
          {tutorial ? (
            <SkipButton text={tr('copilot.learnMore')} onPress={() => store.learnMore()} />
          ) : (
            hasNext && <SkipButton text={tr('copilot.skip')} onPress={() => store.finish()} />
          )}
          {shown.stepNumber > 0 && (
            <SkipButton text={tr('copilot.previous')} onPress={() => store.move(-1)} />
          )}
          <SkipButton
            ref={nextButton}
            text={tr(hasNext ? 'copilot.next' : 'copilot.finish')}
            onPress={() => (hasNext ? store.move(1) : store.finish())}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * `ref` is optional: only the next button needs one, to receive the focus.
 */
interface SkipButtonProps {
  ref?: Copilot['ref'];
  text: string;
  onPress(): void;
}

function SkipButton({ ref, text, onPress }: SkipButtonProps) {
  const styles = useStyles();
  return (
    <Button ref={ref} appearance="ghost" textStyle={styles.label} style={styles.button} onPress={onPress}>
      {text}
    </Button>
  );
}

/**
 * Adds 1 for display, so the first of 5 steps reads "1/5".
 */
function StepNumber({ stepNumber, totalSteps }: ShownStep) {
  const styles = useStyles();
  return (
    <View style={styles.badge}>
      <Text category="label" status="control" style={styles.number}>
        {`${stepNumber + 1}/${totalSteps}`}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  tooltip: {
    gap: space(1),
    paddingTop: space(4),
    paddingBottom: space(1),
  },
  text: { paddingHorizontal: space(4), lineHeight: 20, textAlign: 'center' },
  foot: { flexDirection: 'row', alignItems: 'center', paddingLeft: space(3), paddingRight: space(1) },
  buttons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end' },
  button: { paddingHorizontal: space(3) },
  label: { ...textStyle.headline, fontSize: 13 },
  badge: {
    minWidth: 2 * STEP_NUMBER_RADIUS,
    height: 2 * STEP_NUMBER_RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderRadius: STEP_NUMBER_RADIUS,
    borderWidth: 2,
    borderColor: theme['text-control-color'],
    backgroundColor: theme['color-primary-default'],
  },
  number: { fontSize: 9 },
}));
