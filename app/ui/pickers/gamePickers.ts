/*
 * Offers the game's lists, such as formations, playstyles and sort orders, in the themed picker.
 * Each show function builds pairs of value and text and passes them to pick, which shows only the
 * texts and turns the confirmed row back into its value. Callers therefore deal in values and
 * never in row numbers or translated texts. The title functions look up the same pairs, so a label
 * outside the picker matches the one on the wheel.
 */
import { logSortOrderChanged } from '../../core/analytics';
import { ProfilesViewMode, RecordViewMode, SortOrder } from '../../game/enums';
import { formationCards, plainPlaystyles, sortOrders, stylesList } from '../../game/tables';
import { type TextKey, tr } from '../../i18n/tr';
import { showThemedPicker } from './themedPicker';

/**
 * The value goes to the caller and the text to the wheel. Two choices may share a text, but with
 * equal values only the first could be the starting row.
 */
type Choice<Value> = [value: Value, text: string];

interface PickerContent<Value> {
  title: TextKey;
  choices: Choice<Value>[];
  current: Value | undefined;
  rowHeight?: number;
}

const COMPACT_ROW = 36;

/**
 * Values are compared by identity, so an object given as current must be the very one in choices.
 * If none matches, findIndex gives -1, which initialRow raises to 0, and the wheel starts on the
 * first row.
 */
function pick<Value>(
  { title, choices, current, rowHeight }: PickerContent<Value>,
  onPicked: (value: Value) => void,
) {
  showThemedPicker({
    pickerTitleText: tr(title),
    pickerConfirmBtnText: tr('common.confirm'),
    pickerCancelBtnText: tr('common.cancel'),
    pickerData: choices.map(([, text]) => text),
    selectedRow: choices.findIndex(([value]) => value === current),
    pickerTextEllipsisLen: 30,
    pickerRowHeight: rowHeight,
    // The texts were mapped from choices in the same order, so the row fits both lists. The
    // assertion holds because confirmPicker drops a row that has no text.
    onPickerConfirm: (_text, row) => onPicked(choices[row]![0]),
  });
}

const asItself = (text: string): Choice<string> => [text, text];
/**
 * Returns a list so that it can be spread into the choices, adding nothing when the row isn't
 * wanted. Its value is the one the chemistry and playstyle pickers put in place of a missing
 * current value, so they then start on this row.
 */
const noneRow = (wanted: boolean): Choice<string>[] => (wanted ? [['', tr('chemistry.none')]] : []);

type Current = string | null | undefined;

export function showChemistryPicker(current: Current, onPicked: (style: string) => void, withNone = false) {
  const styles = stylesList.map((key): Choice<string> => [key, tr(`chemistry.${key}`)]);
  // The none row comes last. Without it, a missing current value matches no choice, and the wheel
  // starts on the first.
  const choices = [asItself('Kovira'), ...styles, ...noneRow(withNone)];
  pick({ title: 'chemistry.select', choices, current: current ?? '' }, onPicked);
}

export function showEventPicker<Event extends { id?: string; text: string }>(
  events: readonly Event[],
  current: Event | null | undefined,
  onPicked: (event: Event) => void,
) {
  // With no current event, the text comparison already fails, so the id of an undefined event is
  // never read.
  const isCurrent = (event: Event) => event.text === current?.text && event.id === current.id;
  // The same object is looked for first, then one with the same text and id, since current may be
  // a copy from elsewhere. Either way an element of events is passed on, as pick compares by
  // identity.
  pick(
    {
      title: 'screens.search.eventSelector.title',
      choices: events.map((event): Choice<Event> => [event, event.text]),
      current: events.find((event) => event === current) ?? events.find(isCurrent),
      rowHeight: COMPACT_ROW,
    },
    onPicked,
  );
}

export function showFormationPicker(currentTitle: string | undefined, onPicked: (title: string) => void) {
  const choices = formationCards.map(({ title }) => asItself(title));
  pick({ title: 'screens.squads.selectFormation', choices, current: currentTitle }, onPicked);
}

const platforms: Choice<string>[] = [
  ['ps', 'PS'],
  ['xbox', 'XBOX'],
  ['pc', 'PC'],
  ['st', 'STADIA'],
];

/**
 * Gives undefined for a platform that isn't in the list.
 */
export const titleForPlatform = (platform: string) => platforms.find(([value]) => value === platform)?.[1];

export function showPlatformPicker(current: Current, onPicked: (platform: string) => void) {
  // An empty current value also falls back to the first platform here, which the ?? operator would
  // not do.
  pick({ title: 'screens.profile.selectPlatform', choices: platforms, current: current || 'ps' }, onPicked);
}

export function showPlaystylesPicker(current: Current, onPicked: (name: string) => void, withNone = false) {
  const choices = [...plainPlaystyles.map(asItself), ...noneRow(withNone)];
  pick({ title: 'screens.squads.playstyles', choices, current: current ?? '' }, onPicked);
}

/**
 * Built once when the module loads, so tr must be able to answer by then. Each name in sortOrders
 * is also a key of the SortOrder enum, which supplies the value; the order of the table is the
 * order of the rows.
 */
const playerOrders = Object.entries(sortOrders).map(([name, { text }]): Choice<SortOrder> => [
  SortOrder[name as keyof typeof sortOrders],
  tr(text),
]);

/**
 * Accepts any number and gives undefined if no order has it, so the caller decides what to show
 * instead.
 */
export function titleForOrder(order: number | undefined): string | undefined {
  return playerOrders.find(([value]) => value === order)?.[1];
}

export function showSortOrderPicker(current: SortOrder | undefined, onPicked: (order: SortOrder) => void) {
  pick(
    { title: 'screens.squads.sort.title', choices: playerOrders, current, rowHeight: COMPACT_ROW },
    (order) => {
      // Logged before the handler runs, so the choice is recorded even if the handler throws.
      logSortOrderChanged(order);
      onPicked(order);
    },
  );
}

/**
 * Kept apart from the list because it is also the fallback for a mode without a row of its own.
 */
const allTime: Choice<ProfilesViewMode> = [ProfilesViewMode.AllTime, tr('screens.search.rank.allTimeRank')];

const userOrders: Choice<ProfilesViewMode>[] = [
  [ProfilesViewMode.EventMode, tr('screens.search.rank.eventRank')],
  [ProfilesViewMode.Daily, tr('screens.search.rank.dailyRank')],
  [ProfilesViewMode.Weekly, tr('screens.search.rank.weeklyRank')],
  [ProfilesViewMode.Monthly, tr('screens.search.rank.monthlyRank')],
  allTime,
];

const userOrderOf = (mode: ProfilesViewMode | undefined) =>
  userOrders.find(([value]) => value === mode) ?? allTime;

export function titleForUserOrder(mode: ProfilesViewMode | undefined): string {
  return userOrderOf(mode)[1];
}

export function showUserOrderPicker(
  mode: ProfilesViewMode | undefined,
  onPicked: (mode: ProfilesViewMode) => void,
) {
  // Resolves the mode first, so an unlisted one starts the wheel on the all-time row, the last,
  // and not on the first row as pick would. This agrees with titleForUserOrder.
  const [current] = userOrderOf(mode);
  pick(
    { title: 'screens.squads.sort.title', choices: userOrders, current, rowHeight: COMPACT_ROW },
    onPicked,
  );
}

const recordOrders: Choice<RecordViewMode>[] = [
  [RecordViewMode.AllTime, tr('screens.squads.records.allTime')],
  [RecordViewMode.Daily, tr('screens.squads.records.daily')],
  [RecordViewMode.Weekly, tr('screens.squads.records.weekly')],
  [RecordViewMode.Monthly, tr('screens.squads.records.monthly')],
  [RecordViewMode.Personal, tr('screens.squads.records.personal')],
];

/**
 * An unknown mode gets the title of the first entry, which is also the row the picker would start
 * on.
 */
export function titleForRecordOrder(mode: RecordViewMode): string {
  return (recordOrders.find(([value]) => value === mode) ?? recordOrders[0]!)[1];
}

export function showRecordOrderPicker(current: RecordViewMode, onPicked: (mode: RecordViewMode) => void) {
  pick(
    { title: 'screens.search.tab.filters', choices: recordOrders, current, rowHeight: COMPACT_ROW },
    onPicked,
  );
}
