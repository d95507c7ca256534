import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';

import { DarkTheme } from '../../core/theme/DarkTheme';
import { calcChemistryList, cardInSlot, positionIndex, squadSlots } from '../../game/tables';
import { tr } from '../../i18n/tr';
import { BottomSheet, type BottomSheetHandle } from '../../ui/sheets/BottomSheet';
import type { SquadCard } from '../model/squadCard';
import { ChemistryList } from '../pitch/ChemistryList';
import { cardActions } from '../sheet/cardActions';
import { CardChoices, CardDetails, EmptyCardComponent, SlotDetails } from '../sheet/PlayerSheet';
import { labelText } from '../sheet/shownCard';
import { addPlayer } from './pickPlayers';
import type { SquadDraft } from './SquadDraft';
import type { SquadNavigation } from './useSquadDraft';

export interface SquadSheetsHandle {
  showCard(card: SquadCard): void;
  showChemistryList(): void;
}

interface Props {
  draft: SquadDraft;
  navigation: SquadNavigation;
}

const chemistrySnapPoints = [300, 600];

/** The player sheet and the chemistry sheet over the pitch. Only one of them is open at a time. */
export const SquadSheets = observer(function SquadSheets({
  ref,
  draft,
  navigation,
}: Props & { ref: Ref<SquadSheetsHandle> }) {
  const playerSheet = useRef<BottomSheetHandle>(null);
  const chemistrySheet = useRef<BottomSheetHandle>(null);
  const [slot, setSlot] = useState(0);

  useImperativeHandle(ref, () => ({
    showCard(card) {
      setSlot(positionIndex(card.squadPosition));
      chemistrySheet.current?.close();
      playerSheet.current?.expand();
    },
    showChemistryList() {
      playerSheet.current?.close();
      chemistrySheet.current?.snapToIndex(draft.cards.length > 3 ? 1 : 0);
    },
  }));
  // Each time the screen gets the focus, a new key replaces the sheet with a closed one: the screen is still
  // frozen then, and its refs are empty.
  const [visit, setVisit] = useState(0);
  useEffect(() => navigation.addListener('focus', () => setVisit((count) => count + 1)), [navigation]);

  return (
    <DarkTheme>
      <BottomSheet key={visit} ref={playerSheet} accessibilityLabel={tr('fantasySquad.buttonPlayerDetails')}>
        <Slot draft={draft} navigation={navigation} slot={slot} onSlot={setSlot} />
      </BottomSheet>
      {draft.context.newChemistry && (
        <BottomSheet
          ref={chemistrySheet}
          accessibilityLabel={tr('screens.squads.chemistry')}
          snapPoints={chemistrySnapPoints}
          backgroundColor="#000000CC"
        >
          <Ties draft={draft} />
        </BottomSheet>
      )}
    </DarkTheme>
  );
});

const Slot = observer(function Slot({
  draft,
  navigation,
  slot,
  onSlot,
}: Props & { slot: number; onSlot(slot: number): void }) {
  const { formation, newChemistry } = draft.context;
  const card = cardInSlot(draft.cards, slot);
  const step = (by: number) => onSlot((slot + by + squadSlots.length) % squadSlots.length);
  const place = { newChemistry, label: labelText(formation, slot, card, newChemistry) };
  const cardProps = card && { card, actions: cardActions(draft, navigation, card) };
  return (
    <SlotDetails
      onPrevious={() => step(-1)}
      onNext={() => step(1)}
      above={
        cardProps && (
          <CardDetails
            {...place}
            {...cardProps}
            platform={draft.platform}
            showPurchase={draft.fantasy && draft.editable}
          />
        )
      }
    >
      {cardProps ? (
        <CardChoices {...cardProps} newChemistry={newChemistry} />
      ) : (
        <EmptyCardComponent {...place} onAdd={() => addPlayer(draft, navigation, slot)} />
      )}
    </SlotDetails>
  );
});

const Ties = observer(function Ties({ draft }: Pick<Props, 'draft'>) {
  const { formation, managerNation, managerLeague } = draft.context;
  return <ChemistryList items={calcChemistryList(draft.cards, formation, managerNation, managerLeague)} />;
});
