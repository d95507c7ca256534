import { HERO_CLUB_ID, ICON_LEAGUE_ID } from '../../../app/game/players/cardFacts.ts';
import { factsOf, gameSeasonOf } from '../../../app/game/seasons.ts';
import { crestOf, flagOf, leagueBadgeOf } from '../badges/badgesById.ts';
import { lookOfImage } from '../cardDesigns.ts';
import { drawCardArt } from '../cards/cardArt.ts';
import { looks, type Look } from '../cards/looks.ts';
import { Defs } from '../drawing/Defs.ts';
import { box, place, stroke, type Drawing, type Point } from '../drawing/svg.ts';
import { text } from '../drawing/text.ts';
import { personFromUrl } from '../people/personFromUrl.ts';
import { drawBust, drawFace } from '../people/portraits.ts';
import type { SceneCard } from './Scene.ts';

export const statLabels = ({ position }: SceneCard) =>
  position === 'GK' ? ['DIV', 'REF', 'SPE', 'HAN', 'KIC', 'POS'] : ['PAC', 'SHO', 'PAS', 'DRI', 'DEF', 'PHY'];

export const lookOfCard = ({ image }: SceneCard): Look => lookOfImage(image) ?? looks.graphite;

/** With a straight edge at the bottom, which is much faster to draw than a fade. */
export function portraitOf({ avatar }: SceneCard): Drawing | undefined {
  const portrait = personFromUrl(avatar ?? '');
  if (!portrait) return undefined;
  const bust = drawBust(portrait.person, portrait.kit);
  const defs = new Defs();
  return defs.finish(bust, defs.clip(box(0, 0, bust.width, bust.height), bust.body));
}

function fadingPortraitOf({ avatar }: SceneCard): Drawing | undefined {
  const portrait = personFromUrl(avatar ?? '');
  return portrait && drawFace(portrait.person, portrait.kit);
}

function centred(drawing: Drawing | undefined, [x, y]: Point, width: number): string {
  return drawing
    ? place(drawing, [x - width / 2, y - (width * drawing.height) / drawing.width / 2], width)
    : '';
}

function badgesOf({ nation, league, club }: SceneCard) {
  const hasClub = club !== HERO_CLUB_ID && league !== ICON_LEAGUE_ID;
  const badges = [flagOf(nation), leagueBadgeOf(league), hasClub ? crestOf(club) : undefined];
  return badges.filter((badge) => badge !== undefined).map((draw) => draw());
}

/** Seasons 24 and 25: stats in one row, badges below them. */
function rowLayout(card: SceneCard, { ink, topInk }: Look): string {
  const badges = badgesOf(card);
  const stat = (label: string, index: number) =>
    text(label, [122 + index * 80, 668], { size: 29, fill: ink, font: 'plain' }) +
    text(String(card.stats[index]), [122 + index * 80, 720], { size: 50, fill: ink });
  return [
    centred(fadingPortraitOf(card), [362, 355], 424),
    text(String(card.rating), [138, 262], { size: 100, fill: topInk }),
    text(card.position, [138, 310], { size: 42, fill: topInk, font: 'plain' }),
    text(card.name, [322, 626], { size: 52, fill: ink, maxWidth: 460 }),
    ...statLabels(card).map(stat),
    ...badges.map((badge, index) => centred(badge, [322 + (index - (badges.length - 1) / 2) * 72, 768], 54)),
  ].join('');
}

/** Earlier seasons: badges below the rating, stats in two columns. */
function columnLayout(card: SceneCard, { ink, topInk }: Look): string {
  const badges = badgesOf(card);
  const stat = (label: string, index: number) => {
    const [x, y] = [index < 3 ? 140 : 356, 616 + (index % 3) * 62];
    return (
      text(String(card.stats[index]), [x, y], { size: 52, fill: ink, anchor: 0 }) +
      text(label, [x + 68, y], { size: 48, fill: ink, font: 'plain', anchor: 0 })
    );
  };
  return [
    centred(portraitOf(card), [389, 287], 354),
    text(String(card.rating), [166, 222], { size: 100, fill: topInk }),
    text(card.position, [166, 274], { size: 46, fill: topInk, font: 'plain' }),
    centred(badges[0], [166, 326], 76),
    centred(badges.at(-1), [166, 406], 76),
    text(card.name.toUpperCase(), [322, 534], { size: 56, fill: ink, maxWidth: 440 }),
    stroke('M120 554H524M322 574V744', ink, 2, 0.4),
    ...statLabels(card).map(stat),
  ].join('');
}

const withFront = (art: Drawing, front: string): Drawing => ({ ...art, body: art.body + front });

/** Art, face and texts in one picture. Cards older than season 19 are drawn in the shape of that season. */
export function drawFinishedCard(card: SceneCard): Drawing {
  const { classic, generation } = factsOf(card.season);
  const look = lookOfCard(card);
  return withFront(
    drawCardArt(classic ? '19' : gameSeasonOf(card.season), look, 'regular'),
    (generation === 'EAFC' ? rowLayout : columnLayout)(card, look),
  );
}

/** For line-ups: only the elements that are readable at a sixth of a post's width. */
export function drawSquadCard(card: SceneCard): Drawing {
  const look = lookOfCard(card);
  const front = [
    centred(portraitOf(card), [392, 364], 404),
    text(String(card.rating), [156, 286], { size: 136, fill: look.topInk }),
    text(card.position, [156, 364], { size: 66, fill: look.topInk, font: 'plain' }),
    text(card.name, [322, 672], { size: 92, fill: look.ink, maxWidth: 480 }),
    ...badgesOf(card).map((badge, index, all) =>
      centred(badge, [322 + (index - (all.length - 1) / 2) * 104, 746], 80),
    ),
  ];
  return withFront(drawCardArt('25', look, 'tiny'), front.join(''));
}
