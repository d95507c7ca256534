// Validates the players in a stored document, because the card designs don't check the fields that they read.
import { z } from 'zod';

import type { PlayerList } from '../../../api/generated/playerFragments';
import type { SquadCard } from '../../../squad/model/squadCard';

const all = (type: z.ZodType, names: string) =>
  Object.fromEntries(names.split(' ').map((name) => [name, type]));

const text = z.union([z.string(), z.number().transform(String)]).catch('');
const someText = z.string().nullish().catch(null);
const someFlag = z.boolean().nullish().catch(null);
/** The editor also writes texts such as "??" here. */
const value = z.union([z.number(), z.string()]).nullish().catch(null);

const version = z.looseObject({
  id: z.string(),
  image: z.string(),
  ...all(text, 'name season generation'),
  ...all(someText, 'textColor topTextColor tinyCardTextColor tinyCardTopTextColor linesColor barColor'),
  ...all(someText, 'startColor centerColor endColor access'),
  ...all(someFlag, 'barActive custom'),
});

/** Reading fails without an id, a season or a design, because the card can't be drawn. */
export const player = z
  .looseObject({
    id: z.string(),
    season: z.string(),
    playerVersion: version,
    rewardVersion: version.nullish().catch(null),
    ...all(text, 'name fullname shortname position version nation league club'),
    ...all(someText, 'avatar thumbAvatar attWr defWr playstylePlus'),
    ...all(value, 'rating skillsMoves weakFoot pace shooting passing dribbling defending physical'),
    ...all(value, 'gkdiving gkhandling gkkicking gkreflexes speed gkpositioning'),
    ...all(z.number().nonnegative().nullish().catch(null), 'imageWidth imageHeight'),
    altPositions: z.array(z.looseObject({ id: z.string() })).catch([]),
    playstylePlusList: z.array(z.string()).catch([]),
  })
  .transform((record) => record as unknown as PlayerList);

export const squadCard = z
  .looseObject({
    player,
    position: z.string(),
    squadPosition: z.string(),
    chemistryStyle: z.string().catch('basic'),
  })
  .transform((record) => record as unknown as SquadCard);
