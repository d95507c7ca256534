/*
 * Turns the rows of `tourSteps` into one lazily built `CopilotScreen` per tour. Screens import a
 * constant from here and call `getInstance()`, so all users of a tour work on the same object.
 */
import {
  EditorNavigatorNodes as Editor,
  FeedNavigatorNodes as Feed,
  ProfileNavigatorNodes as Profile,
  SquadNavigatorNodes as Squad,
} from '../core/navigation/routes';
import { tr } from '../i18n/tr';
import { CopilotScreen } from './CopilotScreen';
import { type StepRow, tourSteps as steps } from './tourSteps';

/**
 * `Key` is inferred from the rows, which limits the instance to the step keys of its own tour.
 */
function tour<Key extends string>(tourKey: string, rows: Record<Key, StepRow>) {
  let instance: CopilotScreen<Key> | undefined;
  // `Object.keys` returns plain strings, hence the cast. `text` comes after the spread, so that
  // the translation replaces the text key.
  const build = () =>
    (Object.keys(rows) as Key[]).map((key) => ({ ...rows[key], key, text: tr<string>(rows[key].text) }));
  // Building on the first call delays `tr` until then, not at import. The texts are not translated
  // again later.
  return { getInstance: () => (instance ??= new CopilotScreen(tourKey, build())) };
}

export const EditorCopilotScreen = tour(Editor.Editor, steps.editor);
/**
 * The layer tours have literal keys instead of a navigator node.
 */
export const EditorTextCopilotScreen = tour('EditorText', steps.editorText);
export const EditorPlayerCopilotScreen = tour('EditorPlayer', steps.editorPlayer);
export const EditorSquadCopilotScreen = tour('EditorSquad', steps.editorSquad);
export const EditorImageCopilotScreen = tour('EditorImage', steps.editorImage);
export const EditorLightPlayerCopilotScreen = tour('EditorLightPlayer', steps.editorLightPlayer);
export const CardEditorCopilotScreen = tour(Editor.CardEditor, steps.cardEditor);
export const AssetsCopilotScreen = tour(Editor.AssetsGroup, steps.assets);

export const SquadsCopilotScreen = tour(Squad.SquadsRoot, steps.squads);
// Both have the same key: a step that was seen for one kind of squad counts as seen for the other.
export const SquadDetailsCopilotScreen = tour(Squad.Squad, steps.squadDetails);
export const FantasySquadDetailsCopilotScreen = tour(Squad.Squad, steps.fantasySquadDetails);

export const FeedCopilotScreen = tour(Feed.Feed, steps.feed);
/**
 * Other users' profiles and the user's own have separate keys and step lists.
 */
export const ProfileCopilotScreen = tour(Profile.UserByNameProfile, steps.othersProfile);
export const CurrentUserCopilot = tour(Profile.CurrentUserProfile, steps.ownProfile);

export const SearchPlayerCopilotScreen = tour('SearchPlayer', steps.searchPlayer);
export const SearchUsersCopilotScreen = tour('SearchUsers', steps.searchUsers);
export const SearchSquadsCopilotScreen = tour('SearchSquads', steps.searchSquads);
export const SearchTagCopilotScreen = tour('SearchTag', steps.searchTag);
export const SeasonSelectorCopilotScreen = tour(Squad.SeasonSelector, steps.seasonSelector);
export const PlayerDetailsCopilotScreen = tour(Squad.PlayerDetails, steps.playerDetails);
