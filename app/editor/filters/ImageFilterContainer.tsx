/*
 * Owns the session and the filter groups of one visit to the filter screen, and connects them to
 * the header and the sharing sheet. Every way out goes through `session.result()`: applying hands
 * the URI back through the navigation store, while the sheet's options share or save it. If there
 * is no URI, nothing is sent.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { showError } from '../../core/errors/flashMessages';
import { logError } from '../../core/errors/logError';
import { convertImageToJPG } from '../../core/media/jpegCopies';
import { saveImageLocally, shareImage } from '../../core/media/sharing';
import type { ScreenProps } from '../../core/navigation/feature';
import { useHandBack } from '../../core/navigation/useHandBack';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import type { BottomSheetHandle } from '../../ui/sheets/BottomSheet';
import { HeaderButton } from '../screen/HeaderButton';
import { OptionsBottomSheet } from '../screen/OptionsBottomSheet';
import { sharingOptions } from '../screen/sharingOptions';
import { makeFilterGroups } from './catalogue/filterGroups';
import { FilterSession } from './FilterSession';
import { ImageFilterComponent } from './ImageFilterComponent';

export function ImageFilterContainer({ navigation, route }: ScreenProps<'imageFilter'>) {
  const { source, playerImage, version } = route.params;
  // Groups and session are made once per mount, so that filters keep their identity between
  // renders and the user's work isn't lost. Later changes to the route's parameters don't rebuild
  // them.
  const [groups] = useState(() => makeFilterGroups(version));
  // Each group starts with `NoneFilter` at index 0. Index 1 of the first group is the dynamic
  // player filter, so a player's picture opens with that one already selected.
  const [session] = useState(() => new FilterSession(source, groups[0]!.filters[playerImage ? 1 : 0]!));
  const sheet = useRef<BottomSheetHandle>(null);
  const handBack = useHandBack();

  useLayoutEffect(() => {
    async function apply() {
      const uri = await session.result();
      if (uri) handBack(() => rootStore.navigation.pushFilteredImageUri(uri));
    }
    navigation.setOptions({
      // The sheet's ref is read on press, not here, because the sheet may not be mounted yet when
      // the header is built.
      headerTitle: () => <LayerActions session={session} onDownload={() => sheet.current?.expand()} />,
      headerRight: () => <HeaderButton text={tr('common.apply')} onPress={apply} />,
    });
  }, [navigation, handBack, session]);

  // Makes a handler for one option of the sheet. With `convert`, the result becomes a JPG first,
  // and a failed conversion is logged and shown; without it, the URI is passed on as it is.
  const withResult = (send: (uri: string) => unknown, convert?: typeof convertImageToJPG) => async () => {
    const uri = await session.result();
    try {
      if (uri) send(convert ? await convert(uri) : uri);
    } catch (failure) {
      logError('Unable to save image locally', failure);
      showError(tr('error'), tr('errors.tryAgain'));
    }
  };

  return (
    <>
      <ImageFilterComponent session={session} filterGroups={groups} />
      <OptionsBottomSheet
        sheetRef={sheet}
        title={tr('screens.editor.imageOptions')}
        options={sharingOptions(
          withResult(shareImage, convertImageToJPG),
          withResult(saveImageLocally, convertImageToJPG),
          withResult(saveImageLocally),
        )}
      />
    </>
  );
}

/**
 * An observer of its own, so the buttons follow `hasLayers` and `pending` without the header
 * options being set again.
 */
const LayerActions = observer(function LayerActions({
  session,
  onDownload,
}: {
  session: FilterSession;
  onDownload: () => void;
}) {
  return (
    <View style={styles.row}>
      <HeaderButton icon="repeat-outline" disabled={!session.hasLayers} onPress={() => session.reset()} />
      <HeaderButton icon="copy-outline" disabled={!session.pending} onPress={() => session.applyLayer()} />
      <HeaderButton icon="download-outline" disabled={!session.pending} onPress={onDownload} />
    </View>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
