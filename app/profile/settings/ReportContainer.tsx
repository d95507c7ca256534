import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { showError, showInfo } from '../../core/errors/flashMessages';
import { saveReport } from './issueReports';
import type { ScreenProps } from '../../core/navigation/feature';
import { leave } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { newWriting, unsentTexts } from '../../core/text/unsentTexts';
import { useOnce } from '../../core/useOnce';
import { tr } from '../../i18n/tr';
import { appInfo } from '../../platform/device/appInfo';
import { Input, ScrollableAvoidKeyboard, TopBarText } from '../../ui';

/** What a text is about that goes to no post or user. */
const SUPPORT = 'support';

async function mailToSupport(text: string): Promise<void> {
  const { username, safeUid, version, email } = rootStore.auth;
  await saveReport(text, username || 'n/a', safeUid, version, appInfo.system, email);
  showInfo(tr('screens.profile.report.title'), tr('screens.profile.report.message'));
}

/** Takes a free text: for support, or for the report of a post or a user that hands in `onRecord`. */
export function ReportContainer({ route, navigation }: ScreenProps<'report'>) {
  const send: (text: string) => void | Promise<void> = route.params?.onRecord ?? mailToSupport;
  const about = route.params?.about ?? SUPPORT;
  const [text, setText] = useState(() => unsentTexts.take(about).text);
  const [sending, onDone] = useOnce(async () => {
    try {
      await send(text);
      unsentTexts.arrived(about, text);
      leave(navigation);
      return true;
    } catch (failure) {
      // The user may have left meanwhile.
      unsentTexts.keep(about, newWriting(text));
      showError(tr('error'), tr('screens.profile.report.error'), failure);
      return false;
    }
  });

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <TopBarText disabled={!!sending || !text.trim()} onPress={onDone}>
          {tr('common.done')}
        </TopBarText>
      ),
    });
  }, [navigation, text, onDone, sending]);

  return (
    <ScrollableAvoidKeyboard contentContainerStyle={styles.page}>
      <Input
        multiline
        autoFocus
        placeholder={tr('screens.profile.settings.description')}
        value={text}
        onChangeText={setText}
        disabled={!!sending}
        textStyle={styles.field}
      />
    </ScrollableAvoidKeyboard>
  );
}

const styles = StyleSheet.create({ page: { padding: space(4) }, field: { minHeight: 180 } });
