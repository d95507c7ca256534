/*
 * Shows a squad on the pitch and lets it be edited. Beside the log of reports, the state holds the
 * placed cards, the formation and the kind of chemistry, and each render works out the rest: first
 * the cards with their chemistry, then the totals from those cards. The pitch answers through
 * callbacks that change the state, and the next render brings the totals, the pitch and the
 * chemistry sheet into line.
 */
import { useLinkingURL } from 'expo-linking';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ShortCard } from '../../app/cards/ShortCard';
import { space } from '../../app/core/theme/metrics';
import {
  calcChemistryList,
  calcStarCount,
  calcTeamChemistry,
  calcTeamPrice,
  calcTeamRating,
  connectionsByName,
  formationByName,
  formationCards,
} from '../../app/game/tables';
import { swapPlayers, withChemistry } from '../../app/squad/model/cardOperations';
import type { SquadCard } from '../../app/squad/model/squadCard';
import { ChemistryList } from '../../app/squad/pitch/ChemistryList';
import { PitchView } from '../../app/squad/pitch/PitchView';
import { SquadInfo } from '../../app/squad/pitch/SquadInfo';
import { Button } from '../../app/ui';
import { BottomSheet, type BottomSheetHandle } from '../../app/ui/sheets/BottomSheet';
import { Outcome } from '../Story';
import { sampleSquad } from './sampleSquad';

const manager = { managerNation: '18', managerLeague: '16' };

/**
 * Spread last into `SquadInfo` while no card is placed, so these win over the calculated totals.
 */
const emptyTotals = { rating: 80, stars: 4, price: 10_200, chemistry: 70, platform: 'ps' };

const renderPlayer = (cardWidth: number, cardHeight: number, card: SquadCard) => (
  <ShortCard player={card} {...{ cardWidth, cardHeight }} username hideAltPositions fullAvatar />
);

/** Add `&fantasy`, `&view` or `&share` to the URL. The formation button cycles through all formations. */
export function PitchPage() {
  // Only the presence of a parameter counts, so `&view=0` works like `&view`. Without a URL or a
  // `?` the text is undefined, and no parameter is set.
  const parameters = new URLSearchParams(useLinkingURL()?.split('?')[1]);
  const sheet = useRef<BottomSheetHandle>(null);
  // The Fill button puts back this same array, so a swap must build new cards and leave these
  // unchanged.
  const [placed, setPlaced] = useState(sampleSquad);
  // The pitch's button finds the current formation with `indexOf`, by identity, and takes the next
  // one modulo the length, so the first follows the last. A formation that isn't in
  // `formationCards` gives -1, and -1 + 1 = 0 starts at the first.
  const [formation, setFormation] = useState(formationByName('433'));
  const [newChemistry, setNewChemistry] = useState(true);
  const [reports, setReports] = useState<string[]>([]);
  // Keeps the last two and adds the new one: after a, b and c, reporting d leaves b, c and d.
  const report = (text: string) => setReports((earlier) => [...earlier.slice(-2), text]);

  const context = { formation, connections: connectionsByName(formation.name), newChemistry, ...manager };
  const cards = withChemistry(placed, context);
  const rating = calcTeamRating(cards);
  const isEmpty = placed.length === 0;
  const fantasy = parameters.has('fantasy');
  const editable = !parameters.has('view');

  return (
    <View style={styles.page}>
      <SquadInfo
        {...{ rating, newChemistry, fantasy }}
        stars={calcStarCount(rating)}
        price={calcTeamPrice(cards, 'ps')}
        chemistry={calcTeamChemistry(cards, newChemistry)}
        coins={-1500}
        {...(isEmpty && emptyTotals)}
      />
      <PitchView
        {...context}
        {...{ cards, renderPlayer, editable, fantasy }}
        shareMode={parameters.has('share')}
        showManager
        onAdd={(slot) => report(`add ${slot}`)}
        onPress={(card) => report(`press ${card.player.name}`)}
        onPressManager={() => report('manager')}
        onSwap={(card, occupant, slot) => {
          report(`swap ${card.player.name} ${occupant} ${slot}`);
          // Starts from the cards with their chemistry, which the next render works out again. In
          // view mode a swap is reported but not made.
          if (editable) setPlaced(swapPlayers(cards, card, occupant, slot, context));
        }}
        onChangeFormation={() =>
          setFormation(formationCards[(formationCards.indexOf(formation) + 1) % formationCards.length]!)
        }
        onShowChemistryList={() => sheet.current?.expand()}
      />
      <View style={styles.footer}>
        <Button size="small" status="basic" onPress={() => setNewChemistry(!newChemistry)}>
          {`${formation.title} ${newChemistry ? 'counters' : 'links'}`}
        </Button>
        <Button size="small" status="basic" onPress={() => setPlaced(isEmpty ? sampleSquad : [])}>
          {isEmpty ? 'Fill' : 'Empty'}
        </Button>
        <Outcome value={reports} />
      </View>
      <BottomSheet
        ref={sheet}
        accessibilityLabel="Chemistry"
        snapPoints={[300, 600]}
        backgroundColor="#000000E6"
      >
        <ChemistryList
          items={calcChemistryList(cards, formation, manager.managerNation, manager.managerLeague)}
        />
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  footer: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingHorizontal: space(2),
  },
});
