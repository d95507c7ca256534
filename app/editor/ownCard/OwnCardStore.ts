import { type ApolloClient, CombinedGraphQLErrors } from '@apollo/client';
import { observableRef } from 'mobx';

import { playerNodeId } from '../../api/cacheIds';
import { updateCachedNode } from '../../api/cacheUpdates';
import { PlayerListFragment } from '../../api/documents/playerFragments';
import { EDIT_PLAYER, SET_PLAYER_VERSION } from '../../api/documents/players';
import type { PlayerList, PlayerVersionDetails } from '../../api/generated/playerFragments';
import type { PlayerEditInput } from '../../api/generated/players';
import { memoizeAsync } from '../../core/media/memoizeAsync';
import { saveCleanImageWithPath } from '../../core/media/uploads';
import { makeStore } from '../../core/stores/makeStore';
import { clubById } from '../../game/tables';
import { isWebUrl } from '../../platform/files/fileNames';
import { pictures } from '../../platform/media/pictures';
import { type Face, makePlayerCard, updatePlayerDetails } from '../model/card/playerCard';
import type { PlayerCard } from '../model/layers';

type Details = Partial<Pick<PlayerList, keyof PlayerEditInput>>;

const THUMB_SIZE = { width: 100, height: 100 };

/** Memoized: with a new file, a retry would look like another edit and be charged again. */
const thumbOf = memoizeAsync(
  (path: string) => path,
  (path) => pictures.redraw(path, { size: THUMB_SIZE, format: 'png', quality: 1 }),
);

async function uploaded(face: Face): Promise<Face> {
  if (!face.avatar || isWebUrl(face.avatar)) return face;
  const [avatar, thumbAvatar] = await Promise.all([
    saveCleanImageWithPath(face.avatar),
    thumbOf(face.avatar).then(({ path }) => saveCleanImageWithPath(path)),
  ]);
  return { ...face, avatar, thumbAvatar };
}

const cardOf = (player: PlayerList): PlayerCard => ({ ...makePlayerCard(player), customAvatar: true });

/** A card that the user owns, and its paid edits. An edit that rejects leaves the card as it was. */
export class OwnCardStore {
  card: PlayerCard;
  /** An edit is being sent. */
  loading = false;
  /** A design was paid for but not set, so the next one is free. */
  designPaid = false;
  /** The last edit has failed, but perhaps only the response was lost and the server has made it. */
  unsure = false;
  readonly #client: ApolloClient;

  constructor(player: PlayerList, client: ApolloClient) {
    this.card = cardOf(player);
    this.#client = client;
    makeStore(this, { card: observableRef });
  }

  /** Takes over the server's card, but only after a failed edit: a new face is shown from its file. */
  receive(player: PlayerList): void {
    if (this.unsure) this.card = cardOf(player);
  }

  changePosition(position: string, price: number): Promise<void> {
    return this.edit({}, () => this.buy('playerPosition', { position }, price));
  }

  changeNation(nation: string, price: number): Promise<void> {
    return this.edit({}, () => this.buy('playerNation', { nation }, price));
  }

  changeClub(club: string, price: number): Promise<void> {
    const league = clubById(club)?.league_id;
    const input = league === undefined ? { club } : { club, league: String(league) };
    return this.edit({}, () => this.buy('playerClub', input, price));
  }

  changeName(shortname: string, price: number): Promise<void> {
    return this.edit({ shortname }, () => this.buy('playerName', { shortname }, price));
  }

  changeImage(face: Face, price: number): Promise<void> {
    return this.edit(face, async () => {
      await this.buy('playerAvatar', await uploaded(face), price);
      // The file is on the screen already. The server's copy would have to be downloaded first.
      return face;
    });
  }

  changeVersion(playerVersion: PlayerVersionDetails, price: number): Promise<void> {
    return this.edit({ playerVersion }, async () => {
      const paidBefore = this.designPaid;
      if (!paidBefore) await this.buy('playerVersion', {}, price);
      this.setDesignPaid(true);
      const { id, season } = this.card.player;
      const variables = { id, season, versionId: playerVersion.id, versionSeason: playerVersion.season };
      const { data } = await this.#client
        .mutate({
          mutation: SET_PLAYER_VERSION,
          variables,
          context: { subject: `design of ${season} ${id}` },
        })
        .catch((failure: unknown) => {
          // The paid design was set after all, and only the response was lost. So the next one costs again.
          if (paidBefore && CombinedGraphQLErrors.is(failure)) this.setDesignPaid(false);
          throw failure;
        });
      if (!data?.player) throw new Error('The design was refused');
      this.setDesignPaid(false);
      this.cache({ playerVersion });
      return { playerVersion };
    });
  }

  /** Shows `optimistic` while the edit is sent, and then its result. */
  private async edit(
    optimistic: Partial<PlayerList>,
    send: () => Promise<Partial<PlayerList>>,
  ): Promise<void> {
    const before = this.card;
    this.show(updatePlayerDetails(before, optimistic), true);
    try {
      this.show(updatePlayerDetails(before, await send()), false);
    } catch (failure) {
      this.show(before, false, true);
      throw failure;
    }
  }

  private async buy(operation: string, input: Details, price: number): Promise<Details> {
    const { id, season } = this.card.player;
    const description = `Operation ${operation}. Player ID:  ${id}  Season:  ${season}`;
    const variables = { id, season, input, operation, price, description };
    const { data } = await this.#client.mutate({ mutation: EDIT_PLAYER, variables });
    if (!data?.player) throw new Error('The edit was refused');
    this.cache(input);
    return input;
  }

  private cache(details: Partial<PlayerList>): void {
    const { id, season } = this.card.player;
    updateCachedNode(
      this.#client.cache,
      playerNodeId(id, season),
      PlayerListFragment,
      'PlayerList',
      (player) => ({
        ...player,
        ...details,
      }),
    );
  }

  private show(card: PlayerCard, loading: boolean, unsure = false): void {
    this.card = card;
    this.loading = loading;
    this.unsure = unsure;
  }

  private setDesignPaid(paid: boolean): void {
    this.designPaid = paid;
  }
}
