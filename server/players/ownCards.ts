import type { PlayerEditInput } from '../../app/api/generated/players.ts';
import type { RemoteSettings } from '../../app/core/remoteSettings.ts';
import { clubById, gameSeasonOf, isPosition, nationById, ownSeasonOf } from '../../app/game/tables.ts';
import type { Database, SqlValues } from '../base/Database.ts';
import { newId } from '../base/newId.ts';
import { toStored } from '../base/urls.ts';
import { designSharing, gameDesigns } from '../designs/designs.ts';
import type { Context, Resolvers } from '../graph/Context.ts';
import { refuse } from '../graph/errors.ts';
import { usableItem } from '../sharing/sharing.ts';
import { spendCoins } from '../users/coins.ts';
import { addPlayer, findPlayer, type NewPlayer, type Player, type PlayerKey } from './players.ts';

interface Edit {
  price: keyof RemoteSettings;
  /**
   * Returns the new column values, or undefined if the input is invalid. Ignores fields that the edit doesn't
   * pay for.
   */
  change: (input: PlayerEditInput, card: Player, origin: string) => SqlValues | undefined;
}

const MAX_SHORTNAME_LENGTH = 12;
const pixels = (size: number | null | undefined) =>
  size && size > 0 && size < 1e5 ? Math.round(size) : null;
const isUrl = (text: string) => /^https?:\/\/\S{1,2000}$/.test(text);

const edits: Record<string, Edit> = {
  playerAvatar: {
    price: 'avatarChangePrice',
    change({ avatar, thumbAvatar, imageWidth, imageHeight }, _, origin) {
      if (!avatar || !isUrl(avatar) || (thumbAvatar && !isUrl(thumbAvatar))) return undefined;
      return {
        avatar: toStored(avatar, origin),
        thumbAvatar: toStored(thumbAvatar || avatar, origin),
        imageWidth: pixels(imageWidth),
        imageHeight: pixels(imageHeight),
      };
    },
  },
  playerPosition: {
    price: 'playerPositionChangePrice',
    change: ({ position }) => (isPosition(position) ? { position } : undefined),
  },
  playerNation: {
    price: 'nationChangePrice',
    change: ({ nation }) => (nationById(nation) ? { nation } : undefined),
  },
  playerClub: {
    price: 'clubChangePrice',
    change: ({ club }, card) =>
      /^\d{1,9}$/.test(club ?? '')
        ? { club, league: String(clubById(club)?.league_id ?? card.league) }
        : undefined,
  },
  playerName: {
    price: 'nameChangePrice',
    change: ({ shortname }) =>
      shortname && shortname.length <= MAX_SHORTNAME_LENGTH ? { shortname } : undefined,
  },
  playerVersion: {
    price: 'versionChangePrice',
    change: () => ({ paidDesignChanges: 1 }),
  },
};

/** Gives the user a copy of one of the game's cards, which they can edit but not trade. */
export function giveCard(
  db: Database,
  ownerId: string,
  model: NewPlayer,
  now: number,
  id = newId(),
): PlayerKey {
  const key = { season: ownSeasonOf(model.season), id };
  addPlayer(db, { ...model, ...key, ownerId, addedOn: now, worth: 0, popularity: 0 }, now);
  return key;
}

function ownCard({ db, caller }: Context, key: PlayerKey): Player {
  const card = findPlayer(db, key);
  return card?.ownerId === caller.id ? card : refuse('Only its owner may change a card.');
}

function changeCard(db: Database, card: Player, columns: SqlValues): Player | undefined {
  const assignments = Object.keys(columns).map((column) => `${column} = :${column}`);
  db.run(`UPDATE players SET ${assignments.join(', ')} WHERE season = :season AND id = :id`, {
    ...columns,
    season: card.season,
    id: card.id,
  });
  return findPlayer(db, card);
}

export const ownCardResolvers = {
  Mutation: {
    editPlayer(_, args: PlayerKey & { input: PlayerEditInput; price: number; operation: string }, context) {
      const { db, caller, services, origin } = context;
      const card = ownCard(context, args);
      const edit = Object.hasOwn(edits, args.operation)
        ? edits[args.operation]!
        : refuse('There is no such edit.');
      const columns = edit.change(args.input, card, origin) ?? refuse("This value isn't allowed on a card.");
      if (args.price !== services.settings.current()[edit.price])
        refuse('That is not the price of this edit.');
      // The user has already paid for a design but not set it, because the connection broke or they left the
      // screen.
      if (args.operation === 'playerVersion' && card.paidDesignChanges > 0) return card;
      if (!spendCoins(db, caller.id, args.price)) refuse('You do not have enough coins.', 'NOT_ENOUGH_COINS');
      return changeCard(db, card, columns);
    },

    setPlayerVersion(_, args: PlayerKey & { versionId: string; versionSeason: string }, context) {
      const { versionId, versionSeason } = args;
      const card = ownCard(context, args);
      if (card.paidDesignChanges === 0) refuse('Pay for the new design first.');
      if (gameSeasonOf(versionSeason) !== gameSeasonOf(card.season))
        refuse('That design belongs to another season.');
      const design = gameDesigns(versionSeason).some(({ id }) => id === versionId)
        ? { version: versionId, customDesignId: null }
        : { customDesignId: usableItem(context, designSharing(versionSeason), versionId).id };
      return changeCard(context.db, card, { ...design, paidDesignChanges: 0 });
    },
  },
} satisfies Resolvers;
