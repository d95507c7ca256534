/*
 * Provides the two round buttons at the right edge of the pitch, one for the formation and one for
 * the chemistry. They share a base style and differ in colour and corner. The formation button is
 * also a step of a guided tour, so it is wrapped in that tour's context.
 */
import { StyleSheet } from 'react-native';

import { tr } from '../../i18n/tr';
import { FantasySquadDetailsCopilotScreen, SquadDetailsCopilotScreen } from '../../tours/tours';
import { ChemistryIcon, PitchIcon, Touchable } from '../../ui';
import { Step, TouchableOpacityStep } from '../../ui/Step';
import { layers } from './layers';

interface FormationButtonProps {
  /**
   * Selects the tour that the button belongs to, and changes nothing else.
   */
  fantasy?: boolean;
  /** True if the chemistry button takes the lower corner. */
  atTop: boolean;
  disabled: boolean;
  onPress?: () => void;
}

export function FormationButton({ fantasy, atTop, disabled, onPress }: FormationButtonProps) {
  // The step has to register with the tour of its own screen, because each tour hands out its own
  // context.
  const tour = fantasy ? FantasySquadDetailsCopilotScreen : SquadDetailsCopilotScreen;
  // The arrow function keeps the press event from the callback and tolerates a missing one.
  return (
    <Step context={tour.getInstance().getContext('SquadFormationSelector')}>
      <TouchableOpacityStep
        aria-label={tr('screens.squads.selectFormation').trim()}
        disabled={disabled}
        onPress={() => onPress?.()}
        style={[styles.button, styles.formation, atTop ? styles.top : styles.bottom]}
      >
        {PitchIcon({ width: 40, height: 40, tintColor: 'white' })}
      </TouchableOpacityStep>
    </Step>
  );
}

export function ChemistryButton({ disabled, onPress }: { disabled: boolean; onPress?: () => void }) {
  return (
    <Touchable
      aria-label={tr('screens.squads.chemistry')}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={[styles.button, styles.chemistry, styles.bottom]}
    >
      {ChemistryIcon({ width: 30, height: 30, tintColor: 'white' })}
    </Touchable>
  );
}

/**
 * `bottom` is the same corner for both buttons. When the chemistry button is shown, the formation
 * button therefore needs `atTop`, or the two would overlap.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    zIndex: layers.controls,
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
  },
  formation: { backgroundColor: '#df1e3b' },
  chemistry: { backgroundColor: 'black', borderWidth: 1, borderColor: '#FFFFFF40' },
  // Further from the corner, it would cover the right winger on a small phone.
  top: { top: 8, right: 8 },
  bottom: { bottom: 20, right: 20 },
});
