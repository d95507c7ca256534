/*
 * Shows the same paged squads as a plain list and as a three-column grid with ads. Playground owns
 * a SquadServer and provides its Apollo client, so the queries made by the list inside it are
 * answered by that server. The toggles change the server's state or the requested total, and the
 * offsets the server has recorded are shown above the list.
 */
import { ApolloProvider } from '@apollo/client/react';
import { observer } from 'mobx-react-lite';
import { type ComponentType, useCallback, useRef, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';

import { oldScreenTitleBackground, screenTitleBackground } from '../../app/core/media/images';
import { space } from '../../app/core/theme/metrics';
import {
  Button,
  emptySearchParams,
  idOf,
  type LayoutProvider,
  ListItem,
  makePagingVariables,
  PagingListComponent,
  type PagingListHandle,
  Picture,
  PitchIcon,
  RecyclerPagingListComponent,
  Text,
  Toggle,
  usePagedQuery,
} from '../../app/ui';
import { Outcome } from '../Story';
import { SAMPLE_SQUADS, type SampleSquad, SquadServer } from './SquadServer';

/**
 * The total travels as a query variable, so switching it between 90 and 0 makes a different query
 * instead of filtering rows that are already loaded.
 */
function useSquads(total: number) {
  return usePagedQuery(SAMPLE_SQUADS, {
    variables: { ...makePagingVariables(20), total },
    path: 'squads',
  });
}

function SquadList({ total }: { total: number }) {
  const list = useRef<PagingListHandle>(null);
  const [opened, setOpened] = useState<string>();
  // Depends on opened so that a press produces a new function and the list can tell that its rows
  // have to be drawn again. With an empty dependency list the description would never change to
  // "Opened". Ratings run from 70 to 94: squad 4 gets 70 + 28 % 25 = 73.
  const renderItem = useCallback(
    ({ id, number }: SampleSquad) => (
      <ListItem
        title={`Squad ${number}`}
        description={id === opened ? 'Opened' : `Rating ${70 + ((number * 7) % 25)}`}
        icon={PitchIcon}
        onPress={() => setOpened(id)}
      />
    ),
    [opened],
  );
  return (
    <>
      <PagingListComponent
        {...useSquads(total)}
        ref={list}
        renderItem={renderItem}
        keyExtractor={idOf}
        empty={emptySearchParams}
        loaderText="Fetching squads"
      />
      <View style={styles.switches}>
        <Button size="small" appearance="ghost" onPress={() => list.current?.scrollToTop()}>
          To the top
        </Button>
        <Button size="small" appearance="ghost" onPress={() => list.current?.scrollToOffset(0, 350, true)}>
          To 350
        </Button>
      </View>
    </>
  );
}

/**
 * The window width less the space at both sides and 2 more, split in three. Rounding down keeps
 * three cells within that width: 356 gives cells of 118, which take 354 together.
 */
const cell = Math.floor((Dimensions.get('window').width - 2 * space(4) - 2) / 3);
const cells: LayoutProvider = { typeOf: () => 'cell', sizeOf: () => ({ width: cell, height: cell }) };
/**
 * Rows are compared by id alone, so a new number under an old id would go unnoticed. SquadServer
 * builds the id from the number, which keeps the two in step.
 */
const dataProvider = { rowHasChanged: (a: SampleSquad, b: SampleSquad) => a.id !== b.id, getStableId: idOf };

/**
 * A banner is as wide as three cells, so it takes a full row of the grid.
 */
const ad = {
  adItems: [{ id: 'boots', isAd: true } as const, { id: 'balls', isAd: true } as const],
  adLayoutProvider: { typeOf: () => 'banner', sizeOf: () => ({ width: cell * 3, height: 64 }) },
  renderAdItem: ({ id }: { id: string }) => <ListItem title={`An ad for ${id}`} description="Sponsored" />,
};

/**
 * Odd squads get one background and even squads the other. The picture fills the cell and comes
 * before the text, so the text is painted over it.
 */
function renderCell({ number }: SampleSquad) {
  const { imageSource } = number % 2 ? screenTitleBackground : oldScreenTitleBackground;
  return (
    <View style={styles.cell}>
      <Picture source={imageSource} style={StyleSheet.absoluteFill} />
      <Text category="s2" status="control">{`Squad ${number}`}</Text>
    </View>
  );
}

/**
 * The grid style has the width of exactly three cells. It has to change together with the cell
 * size and the banner width, which are derived from the same constant.
 */
function SquadGrid({ total }: { total: number }) {
  return (
    <RecyclerPagingListComponent
      {...useSquads(total)}
      dataProvider={dataProvider}
      layoutProvider={cells}
      renderItem={renderCell}
      ad={ad}
      adFrequency={9}
      firstAdIndex={3}
      empty={emptySearchParams}
      style={styles.grid}
    />
  );
}

/**
 * Has to be an observer: the toggles and the offsets are read from the server's observable state
 * while rendering, and nothing else would redraw them when that state changes.
 */
const Playground = observer(function Playground({ List }: { List: ComponentType<{ total: number }> }) {
  // The initialiser runs once per mount, so each page keeps one server with its own cache and
  // offsets. Creating it in the render body would replace the client, and drop the cache, on every
  // redraw.
  const [server] = useState(() => new SquadServer());
  // Kept here and not in the server, because an empty result is simply a request with total 0.
  const [isEmpty, setEmpty] = useState(false);
  const { holds, fails, offsets } = server.state;
  return (
    <ApolloProvider client={server.client}>
      <View style={styles.switches}>
        <Toggle text="Stall" checked={holds} onChange={(on) => server.set({ holds: on })} />
        <Toggle text="Fail" checked={fails} onChange={(on) => server.set({ fails: on })} />
        <Toggle text="None" checked={isEmpty} onChange={setEmpty} />
      </View>
      <View style={styles.asked}>
        <Text category="c1" appearance="hint">
          Offsets asked
        </Text>
        <Outcome value={offsets.slice(-8)} />
      </View>
      <List total={isEmpty ? 0 : 90} />
    </ApolloProvider>
  );
});

export const ListPage = () => <Playground List={SquadList} />;
export const GridPage = () => <Playground List={SquadGrid} />;

const styles = StyleSheet.create({
  switches: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: space(1) },
  asked: { flexDirection: 'row', justifyContent: 'center', gap: space(2), paddingBottom: space(2) },
  grid: { alignSelf: 'center', width: cell * 3 },
  cell: { flex: 1, margin: 1, alignItems: 'center', justifyContent: 'center' },
});
