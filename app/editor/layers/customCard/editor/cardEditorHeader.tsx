import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { tr } from '../../../../i18n/tr';
import { HeaderButton } from '../../../screen/HeaderButton';
import type { CardEditorSession } from './CardEditorSession';

interface HeaderProps {
  session: CardEditorSession;
}

export const CardEditorTitle = observer(function CardEditorTitle({
  session,
  onDownload,
}: HeaderProps & { onDownload: () => void }) {
  const { document } = session.card;
  return (
    <View style={styles.row}>
      {!document?.active && (
        <HeaderButton icon="download-outline" disabled={session.busy} onPress={onDownload} />
      )}
      {!document?.canPost && <HeaderButton icon="layers-outline" onPress={session.layerList.toggle} />}
    </View>
  );
});

/** A card has no undo history, so Apply only deselects the layer. */
export const CardEditorHeaderRight = observer(function CardEditorHeaderRight({ session }: HeaderProps) {
  const { document } = session.card;
  return document?.active ? (
    <HeaderButton text={tr('common.apply')} onPress={() => document.setActive()} />
  ) : (
    <HeaderButton text={tr('common.next')} disabled={session.busy} onPress={session.onNext} />
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
