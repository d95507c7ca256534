/*
 * Shows the draft's current phase, a photo to fit or a colour to choose, above one button that
 * moves on. The draft holds the design and the phase as observable state, so a change to them
 * renders this component again, while the fitting and the open dialog live here. After the last
 * phase the button leads to the name and then to the access level, which goes to `onDone`.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';

import type { CardPlayer } from '../../../../cards/cardRecords';
import { showError } from '../../../../core/errors/flashMessages';
import { originalImagePickerParams } from '../../../../core/media/pickerParams';
import { space } from '../../../../core/theme/metrics';
import { tr } from '../../../../i18n/tr';
import { dropSecondTap } from '../../../../platform/taps/taps';
import { Button, InputAlert, localizedAlert } from '../../../../ui';
import { CardStage } from '../../../fitting/CardStage';
import { pickPhoto } from '../../../fitting/pickPhoto';
import { useFitting } from '../../../fitting/useFitting';
import { AccessLevelModal } from '../../access/AccessLevelModal';
import { type AccessLevel, rarityAccessTexts } from '../../access/accessLevels';
import { CardColorAdjustment } from './CardColorAdjustment';
import { CardImageAdjustment, drawCardImage } from './CardImageAdjustment';
import type { RarityDraft } from './RarityDraft';
import { exportBox } from './rarityFiles';

/** In ms. The name's dialog and the keyboard must be closed before another modal can open. */
const DIALOG_GAP = 800;

interface RarityEditorProps {
  player: CardPlayer;
  draft: RarityDraft;
  /**
   * The access dialog opens only after `setName`, so `draft.name` is defined when this is called,
   * though it may be an empty text.
   */
  onDone(access: AccessLevel): void;
}

/** Leads the user through the phases, then asks for the design's name and access level. */
export const RarityEditor = observer(function RarityEditor({ player, draft, onDone }: RarityEditorProps) {
  const { phase, base, picture } = draft;
  const fitting = useFitting(phase.type);
  // `between` shows no dialog, just like `undefined`, but it also starts the timer that opens the
  // access dialog.
  const [dialog, setDialog] = useState<'name' | 'between' | 'access'>();
  const tiny = phase.type === 'smallImage';

  // The cleanup stops the timer if the dialog changes or the editor unmounts, so a late timer
  // cannot open the access dialog.
  useEffect(() => {
    if (dialog !== 'between') return;
    const timer = setTimeout(() => setDialog('access'), DIALOG_GAP);
    return () => clearTimeout(timer);
  }, [dialog]);

  // If no photo is picked, the draft stays in the main picture's phase. Another press of the
  // button then takes a new snapshot, which replaces the earlier one.
  async function pickSmallImage() {
    const path = await pickPhoto(originalImagePickerParams());
    if (path) draft.leaveMainImage(path);
  }

  function next() {
    // A double tap would skip a phase, and there is no way back.
    dropSecondTap();
    // After a failed save the name is still in the draft, so the user goes straight to the access
    // level. The comparison with `undefined` lets an empty name count as given.
    if (draft.isLastPhase) return setDialog(draft.name === undefined ? 'name' : 'access');
    // The drawing is started but not awaited, so the user can go on while the file is written;
    // `draft.written()` waits for it before the upload. Picture and placement are read here,
    // before the draft moves on and its `picture` may change.
    if (phase.type !== 'color') {
      draft
        .takeSnapshot(drawCardImage(picture, exportBox(base.season, tiny), fitting.placement.get()))
        .catch((failure: unknown) => showError(tr('error'), tr('errors.tryAgain'), failure));
    }
    // The small picture and the colours lead straight to the next phase. After the main picture
    // the user decides: a second photo opens the small picture's phase, and skipping passes over
    // it.
    if (phase.type !== 'image') return draft.next();
    localizedAlert('screens.editor.smallImageAlertTitle', 'screens.editor.smallImageAlertMessage', [
      { text: 'ok', onPress: () => void pickSmallImage() },
      { text: 'copilot.skip', onPress: () => draft.leaveMainImage() },
    ]);
  }

  // The key is the phase's type, so a new type mounts a new view and fades it in, whereas
  // consecutive colour phases share one view. Colours are previewed on `draft.design`, but photos
  // are fitted over the art of `base`, whose outline they must match.
  return (
    <>
      <Animated.View key={phase.type} style={[styles.phase, fadeIn]}>
        {phase.type === 'color' ? (
          <CardColorAdjustment
            title={phase.message}
            player={{ ...player, playerVersion: draft.design }}
            onChange={(color) => draft.change(phase, color)}
          />
        ) : (
          <CardStage hint={phase.message} season={base.season} tiny={tiny}>
            {(card) => <CardImageAdjustment image={picture} version={base} {...{ tiny, fitting, card }} />}
          </CardStage>
        )}
      </Animated.View>
      <Button style={styles.next} onPress={next}>
        {tr('copilot.next').toUpperCase()}
      </Button>
      <InputAlert
        visible={dialog === 'name'}
        title={tr('screens.editor.enterCardName')}
        onOk={(text) => {
          // Stored in the draft because this component is unmounted during saving and would lose
          // the name from its own state.
          draft.setName(text);
          setDialog('between');
        }}
        onCancel={() => setDialog(undefined)}
      />
      <AccessLevelModal
        {...rarityAccessTexts}
        isVisible={dialog === 'access'}
        onAccessLevelChange={onDone}
        onClose={() => setDialog(undefined)}
      />
    </>
  );
});

const fadeIn: CSSAnimationProperties = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 300,
  animationTimingFunction: 'ease-in-out',
};

const styles = StyleSheet.create({
  phase: { flex: 1 },
  next: { marginHorizontal: space(4), marginTop: space(1) },
});
