import { StyleSheet, View } from 'react-native';

import { cardColors } from '../../../cards/cardColors';
import type { FacePlacement } from '../../../cards/facePlacement';
import { RegularCard } from '../../../cards/RegularCard';
import { radius, space } from '../../../core/theme/metrics';
import { tr } from '../../../i18n/tr';
import { Spinner } from '../../../platform/views/Spinner';
import { Text } from '../../../ui';
import type { ExtractionSpeed } from '../../ai/extraction';
import { CardStage } from '../CardStage';
import { FittingArea } from '../FittingArea';
import { FittingCanvas } from '../FittingCanvas';
import type { Fitting } from '../useFitting';
import { faceFileSize } from './faceRules';
import { type FaceLook, FaceScene } from './FaceScene';

interface PlayerImageEditorProps {
  look: FaceLook;
  fitting: Fitting;
  /** The person is being cut out of the photo. */
  cuttingOut?: ExtractionSpeed;
}

/** The card, with the photo in place of its face. */
export function PlayerImageEditor({ look, fitting, cuttingOut }: PlayerImageEditorProps) {
  const { player } = look;

  const renderImage = (area: FacePlacement) => (
    <View style={area}>
      <FittingCanvas
        fitting={fitting}
        frame={faceFileSize(player)}
        width={area.width}
        borderColor={cardColors(player.playerVersion).text}
      >
        {(transform) => <FaceScene {...look} transform={transform} />}
      </FittingCanvas>
    </View>
  );

  return (
    <CardStage hint={tr('screens.contentCreator.editPlayerImage')} season={player.playerVersion.season}>
      {(card) => (
        <View>
          <FittingArea fitting={fitting} style={[card, styles.centred]}>
            <RegularCard
              player={player}
              {...card}
              hideAltPositions
              showFirstOwner
              renderImage={renderImage}
            />
          </FittingArea>
          {cuttingOut && (
            <View style={[StyleSheet.absoluteFill, styles.centred, styles.overlay]}>
              <Spinner color="white" size="large" />
              {cuttingOut === 'slow' && (
                <Text style={styles.prompt}>{tr('screens.contentCreator.timePrompt')}</Text>
              )}
            </View>
          )}
        </View>
      )}
    </CardStage>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  overlay: { gap: space(3), padding: space(4), borderRadius: radius.small, backgroundColor: '#00000080' },
  // The overlay on a gold card is still too light for white letters.
  prompt: {
    padding: space(3),
    borderRadius: radius.small,
    color: 'white',
    backgroundColor: '#00000099',
    textAlign: 'center',
  },
});
