import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { tr } from '../../i18n/tr';
import { EditorCopilotScreen } from '../../tours/tours';
import { BackButton, Step } from '../../ui';
import type { EditorSession } from './EditorSession';
import { HeaderButton } from './HeaderButton';

// The header has two states: one while there are layers to apply, and one while the picture can be posted.

const tour = () => EditorCopilotScreen.getInstance();

interface HeaderProps {
  session: EditorSession;
}

export const HeaderLeft = observer(function HeaderLeft({ session }: HeaderProps) {
  return session.document.canPost ? (
    <BackButton onPress={session.onCancel} />
  ) : (
    <HeaderButton text={tr('common.cancel')} disabled={session.busy} onPress={session.onCancel} />
  );
});

export const EditorHeaderTitle = observer(function EditorHeaderTitle({
  session,
  onDownload,
}: HeaderProps & { onDownload: () => void }) {
  const { history, document, busy } = session;
  return (
    <View style={styles.row}>
      {document.canPost ? (
        <>
          <Step context={tour().getContext('HistoryBackButton')}>
            <HeaderButton
              icon="corner-up-left-outline"
              disabled={busy || !history.canBack}
              onPress={() => history.back()}
            />
          </Step>
          <Step context={tour().getContext('HistoryForwardButton')}>
            <HeaderButton
              icon="corner-up-right-outline"
              disabled={busy || !history.canForward}
              onPress={() => history.forward()}
            />
          </Step>
        </>
      ) : (
        <Step context={tour().getContext('LayersButton')} disabled={!document.showLayersCopilot}>
          <HeaderButton icon="layers-outline" onPress={session.layerList.toggle} />
        </Step>
      )}
      <Step context={tour().getContext('SaveButton')}>
        <HeaderButton icon="download-outline" disabled={busy} onPress={onDownload} />
      </Step>
    </View>
  );
});

export const HeaderRight = observer(function HeaderRight({ session }: HeaderProps) {
  const { document, busy } = session;
  return document.canPost ? (
    <Step key="next" context={tour().getContext('NextButton')}>
      <HeaderButton text={tr('common.next')} disabled={busy} onPress={session.onNext} />
    </Step>
  ) : (
    <Step key="apply" context={tour().getContext('ApplyButton')} disabled={!document.showLayersCopilot}>
      <HeaderButton text={tr('common.apply')} disabled={busy} onPress={session.onApply} />
    </Step>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
