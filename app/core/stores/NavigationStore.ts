import type { ADD_ASSET_Data, TemplateList } from '../../api/generated/library';
import type { PlayerList, PlayerVersionDetails } from '../../api/generated/playerFragments';
import type { REFRESH_PLAYERS_PRICES_QUERY_Data } from '../../api/generated/prices';
import type { SortOrder } from '../../game/enums';
import type { QuizProduct } from '../../game/quiz/quizProduct';
import type { PictureSource } from '../../platform/pictures/pictureName';
import { Listeners } from '../../platform/Listeners';

export type Asset = ADD_ASSET_Data['addAsset'];

interface TypedText {
  text: string;
  /** The width at which the text wraps. */
  width: number;
  alignment?: 'left' | 'center' | 'right';
}

export interface ImageGridItem {
  /** The picture's key. */
  title: string;
  source: PictureSource;
  /** Tints the picture in the text colour. */
  tintColor?: boolean;
}

/** One criterion of a player search. */
export interface PlayerFilterItem {
  name: string;
  /** "position", "commonpositions", "nation", "league", "club", "playerversion", "price" or "rating". */
  type: string;
  id: string;
  /** The key of its icon. "auto" marks a filter that the squad builder proposed. */
  image: string;
  playerVersion?: PlayerVersionDetails | null;
  min?: number;
  max?: number;
  /** The season of the list from which the item was chosen. */
  season?: string;
}

function slot<Value>() {
  let held: Value | undefined;
  return {
    push(value: Value): void {
      held = value;
    },
    pop(): Value | undefined {
      const value = held;
      held = undefined;
      return value;
    },
  };
}

/** The results that pickers hand back to the screen that opened them. Each can be taken once. */
export class NavigationStore {
  readonly #text = slot<TypedText>();
  readonly pushText = (text: string, width: number, alignment?: TypedText['alignment']) =>
    this.#text.push({ text, width, alignment });
  readonly popText = (): TypedText => this.#text.pop() ?? { text: '', width: 0 };

  readonly #filteredImageUri = slot<{ uri?: string; width?: number; height?: number }>();
  readonly pushFilteredImageUri = (uri: string, width?: number, height?: number) =>
    this.#filteredImageUri.push({ uri, width, height });
  readonly popFilteredImageUri = () => this.#filteredImageUri.pop() ?? {};

  readonly #prices = slot<REFRESH_PLAYERS_PRICES_QUERY_Data['players']>();
  readonly pushPlayerPrices = this.#prices.push;
  readonly popPlayerPrices = this.#prices.pop;

  readonly #player = slot<{ player: PlayerList; filters: PlayerFilterItem[]; sortOrder: SortOrder }>();
  readonly pushPlayer = this.#player.push;
  readonly popPlayer = this.#player.pop;

  readonly #asset = slot<Asset>();
  readonly pushAsset = this.#asset.push;
  readonly popAsset = this.#asset.pop;

  readonly #image = slot<ImageGridItem>();
  readonly pushImage = this.#image.push;
  readonly popImage = this.#image.pop;

  readonly #filter = slot<PlayerFilterItem>();
  readonly pushFilter = this.#filter.push;
  readonly popFilter = this.#filter.pop;

  readonly #template = slot<TemplateList>();
  readonly pushTemplate = this.#template.push;
  readonly popTemplate = this.#template.pop;

  readonly #color = slot<string | { start: string; end: string; direction: number }>();
  readonly pushColor = this.#color.push;
  readonly popColor = this.#color.pop;

  readonly #squadId = slot<string>();
  readonly pushSquadId = this.#squadId.push;
  readonly popSquadId = this.#squadId.pop;

  readonly #club = slot<{ clubId: string; leagueId: string }>();
  readonly pushClub = this.#club.push;
  readonly popClub = this.#club.pop;

  readonly #playerVersion = slot<PlayerVersionDetails>();
  readonly pushPlayerVersion = this.#playerVersion.push;
  readonly popPlayerVersion = this.#playerVersion.pop;

  readonly #nationId = slot<string>();
  readonly pushNationId = this.#nationId.push;
  readonly popNationId = this.#nationId.pop;

  readonly #leagueId = slot<string>();
  readonly pushLeagueId = this.#leagueId.push;
  readonly popLeagueId = this.#leagueId.pop;

  readonly #position = slot<string>();
  readonly pushPosition = this.#position.push;
  readonly popPosition = this.#position.pop;

  readonly #quizProduct = slot<QuizProduct>();
  readonly #quizPurchases = new Listeners();
  /** The game listens for purchases: one may end long after the store's screen was closed. */
  readonly onQuizProduct = this.#quizPurchases.add;
  readonly pushQuizProduct = (product: QuizProduct) => {
    this.#quizProduct.push(product);
    this.#quizPurchases.emit();
  };
  readonly popQuizProduct = this.#quizProduct.pop;
}
