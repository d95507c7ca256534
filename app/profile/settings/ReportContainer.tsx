import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { showError, showInfo } from '../../core/errors/flashMessages';
import type { ScreenProps } from '../../core/navigation/feature';
import { close } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { newWriting, unsentTexts, type Writing } from '../../core/text/unsentTexts';
import { useOnce } from '../../core/useOnce';
import { tr } from '../../i18n/tr';
import { appInfo } from '../../platform/device/appInfo';
import { Input, ScrollableAvoidKeyboard, TopBarText } from '../../ui';
import { saveReport } from './issueReports';

/** What a text is about that goes to no post or user. */
const SUPPORT = 'support';

async function mailToSupport(writing: Writing): Promise<void> {
  const { username, safeUid, version, email } = rootStore.auth;
  await saveReport(writing, username || 'n/a', safeUid, version, appInfo.system, email);
  showInfo(tr('screens.profile.report.title'), tr('screens.profile.report.message'));
}

/** Takes a free text: for support, or for the report of a post or a user that hands in `onRecord`. */
export function ReportContainer({ route, navigation }: ScreenProps<'report'>) {
  const { about = SUPPORT, onRecord } = route.params ?? {};
  const [writing, setWriting] = useState(() => unsentTexts.take(about));
  const { text } = writing;
  const [sending, onDone] = useOnce(async () => {
    try {
      if (onRecord) onRecord(text);
      else await mailToSupport(writing);
    } catch (failure) {
      // The user may have left meanwhile.
      unsentTexts.keep(about, writing);
      showError(tr('error'), tr('screens.profile.report.error'), failure);
      return false;
    }
    unsentTexts.arrived(about, text);
    close(navigation, route);
    return true;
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
        onChangeText={(changed) => setWriting(newWriting(changed))}
        disabled={!!sending}
        textStyle={styles.field}
      />
    </ScrollableAvoidKeyboard>
  );
}

const styles = StyleSheet.create({ page: { padding: space(4) }, field: { minHeight: 180 } });
