import { observableRef, runInAction } from 'mobx';

import type { PlayerList } from '../../api/generated/playerFragments';
import type { FantasySquadDetails, SquadDetails } from '../../api/generated/squadFragments';
import { rootStore } from '../../core/rootStore';
import { makeStore } from '../../core/stores/makeStore';
import { SquadViewType } from '../../game/enums';
import {
  calcTotalCoins,
  type CoinTotals,
  connectionsByName,
  type Fees,
  formationByName,
  hasPlayerIn,
  isInSquad,
  restoreOwnership,
  updatePrices,
} from '../../game/tables';
import { newUuid } from '../../platform/device/uuid';
import { fantasySettings } from '../fantasy/fantasySettings';
import { type ChemistryContext, removePlayerFromState, withChemistry } from '../model/cardOperations';
import type { EditedSquad, LineUp } from '../model/EditedSquad';
import { isSameLineUp, rebaseLineUp } from '../model/rebaseLineUp';
import type { SquadCard } from '../model/squadCard';
import type { SquadToSave } from '../model/squadMutations';

export type ShownSquad = SquadDetails &
  Partial<Pick<FantasySquadDetails, 'platform' | 'coinsLeft' | 'boostsLeft'>>;

export type FreshPrice = Pick<PlayerList, 'id' | 'latestPsPrice' | 'latestPcPrice'>;

export interface Opening<Squad> {
  /** Absent for a new squad. */
  id?: string;
  /** Stands in until the server has answered with a squad. */
  placeholder: Squad;
  /** Shows even the user's own squad as others see it. */
  viewOnly: boolean;
}

export interface Unsaved {
  squad: ShownSquad;
  edits: LineUp;
  newSquadKey: string;
}

/**
 * A squad on its screen: the server's last answer, and over it the user's unsaved edits. Answers replace only the
 * first and the user changes only the second, so a load never counts as an edit and never loses one.
 */
export class SquadDraft<Squad extends ShownSquad = ShownSquad> {
  id: string | undefined;
  squad: Squad;
  edits: LineUp | undefined = undefined;
  /** What a save without an answer has taken along: it may be stored all the same. */
  sent: LineUp | undefined = undefined;
  /** Of the next squad that is created or copied here. */
  newSquadKey = newUuid();
  viewOnly: boolean;
  /** A save, copy or deletion is under way. */
  busy = false;

  constructor({ id, placeholder, viewOnly }: Opening<Squad>) {
    this.id = id;
    this.squad = placeholder;
    this.viewOnly = viewOnly;
    makeStore<SquadDraft>(this, {
      squad: observableRef,
      edits: observableRef,
      sent: observableRef,
    });
  }

  /** Until then there is nothing to edit: a save would replace the stored cards with the placeholder's. */
  get ready(): boolean {
    return this.id === undefined || this.id === this.squad.id;
  }

  get mode(): SquadViewType {
    if (this.id === undefined) return SquadViewType.New;
    return this.ready && this.squad.mySquad && !this.viewOnly ? SquadViewType.Edit : SquadViewType.View;
  }

  get editable(): boolean {
    return this.mode !== SquadViewType.View;
  }

  get squadSaved(): boolean {
    return this.id !== undefined && !this.edits;
  }

  get asksBeforeLeaving(): boolean {
    return this.editable && this.edits !== undefined;
  }

  get fantasy(): boolean {
    return Boolean(this.squad.platform);
  }

  /** Whose prices count: a fantasy squad trades on its own market, any other is priced on the viewer's. */
  get platform(): string {
    return this.squad.platform ?? rootStore.profile.platform;
  }

  get context(): ChemistryContext & { managerNation: string; managerLeague: string } {
    const { formation, managerNation, managerLeague } = this.edits ?? this.squad;
    return {
      formation: formationByName(formation),
      connections: connectionsByName(formation),
      newChemistry: this.squad.newChemistry,
      managerNation,
      managerLeague,
    };
  }

  get budget(): EditedSquad['budget'] {
    if (!this.fantasy) return undefined;
    return { coins: this.coinTotals(fantasySettings()).coins, platform: this.squad.platform ?? undefined };
  }

  /** Always the answer's: a save sends it along, and a pack may have filled it since the edits began. */
  get reserve(): readonly SquadCard[] {
    return this.squad.cards.filter((card) => !isInSquad(card));
  }

  get cards(): SquadCard[] {
    const { cards } = this.edits ?? this.squad;
    const placed = restoreOwnership(cards.filter(isInSquad), this.squad.cards);
    return withChemistry([...placed, ...this.reserve], this.context);
  }

  /** Only of sales that a save would still make, and no more than another device has left. */
  get boostIds(): string[] {
    const isSold = (id: string) => hasPlayerIn(this.squad, id) && !hasPlayerIn(this, id);
    return this.edits?.boostIds?.filter(isSold).slice(0, this.squad.boostsLeft ?? 0) ?? [];
  }

  /** As it is shown and saved: the formation, which may be newer than the cards, decides their positions. */
  get lineUp(): LineUp {
    const { cards, boostIds, context } = this;
    const { formation, managerNation, managerLeague } = context;
    return { cards, formation: formation.name, managerNation, managerLeague, boostIds };
  }

  get boostsLeft(): number {
    return (this.squad.boostsLeft ?? 0) - this.boostIds.length;
  }

  coinTotals(fees: Fees): CoinTotals {
    const { cards, squad, platform, boostIds } = this;
    return calcTotalCoins(cards, squad, squad.coinsLeft ?? 0, platform, boostIds, fees);
  }

  /** An answer for the squad that was shown before a copy is dropped. */
  receive(answer: Squad): void {
    if (answer.id !== this.id) return;
    const { edits, sent, squad } = this;
    this.squad = answer;
    if (!edits) return;
    if (isSameLineUp(answer, this.lineUp)) this.reset();
    else if (sent && isSameLineUp(answer, sent)) this.sent = undefined;
    else if (!isSameLineUp(answer, squad)) this.edits = rebaseLineUp(edits, squad, answer);
  }

  edit(change: Partial<LineUp>): void {
    this.edits = { ...this.lineUp, ...change };
  }

  /** Goes on with edits that were made over `squad`. */
  resume({ squad, edits, newSquadKey }: Unsaved): void {
    this.squad = squad as Squad;
    this.edits = edits;
    this.newSquadKey = newSquadKey;
  }

  removeCard(card: SquadCard, { boosted = false } = {}): void {
    this.edit({
      cards: removePlayerFromState(this.cards, card, this.context),
      boostIds: boosted ? [...this.boostIds, card.player.id] : this.boostIds,
    });
  }

  /** A stored squad keeps its model. */
  switchChemistryModel(): void {
    if (this.id === undefined) this.squad = { ...this.squad, newChemistry: !this.squad.newChemistry };
  }

  updatePrices(prices: readonly FreshPrice[]): void {
    this.squad = { ...this.squad, cards: updatePrices(this.squad.cards, prices) };
    if (this.edits) this.edits = { ...this.edits, cards: updatePrices(this.edits.cards, prices) };
  }

  reset(): void {
    this.edits = undefined;
    this.sent = undefined;
  }

  /** Runs one piece of work at a time: the second tap of a double tap does nothing. */
  async alone(work: () => Promise<unknown>): Promise<void> {
    if (this.busy) return;
    this.busy = true;
    try {
      await work();
    } finally {
      runInAction(() => (this.busy = false));
    }
  }

  /** Shows the squad that `send` has stored. Edits stay if it fails, and if more were made while it ran. */
  async store(send: (squad: SquadToSave) => Promise<Squad>, name = this.squad.name): Promise<void> {
    const { edits, lineUp, newSquadKey: key } = this;
    this.sent = edits && lineUp;
    const stored = await send({ ...lineUp, name, key, newChemistry: this.squad.newChemistry });
    runInAction(() => {
      this.id = stored.id;
      this.newSquadKey = newUuid();
      this.squad = stored;
      this.viewOnly = false;
      this.sent = undefined;
      if (this.edits === edits) this.reset();
    });
  }
}
