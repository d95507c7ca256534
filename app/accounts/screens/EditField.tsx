import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import {
  LoaderPlaceholder,
  PersonIconFill,
  TopBarText,
  ValidationInput,
  type ValidationInputProps,
} from '../../ui';

interface Props extends ValidationInputProps {
  text: string | undefined;
  pending: boolean;
  onDone(): void;
}

/** One field under a header with a "Done" button. */
export function EditField({ text, pending, onDone, ...field }: Props) {
  const navigation = useNavigation();

  // Updated with each new `onDone`. Otherwise the button would send the text of the first render.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <TopBarText disabled={!text} onPress={onDone}>
          {tr('common.done')}
        </TopBarText>
      ),
    });
  }, [navigation, text, onDone]);

  return (
    <View style={styles.page}>
      {pending && (
        <View style={styles.loader}>
          <LoaderPlaceholder text={tr('screens.posts.pending')} />
        </View>
      )}
      <ValidationInput
        autoFocus
        autoCorrect={false}
        returnKeyType="done"
        icon={PersonIconFill}
        value={text}
        onSubmitEditing={onDone}
        style={styles.field}
        {...field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: space(4) },
  loader: { height: 80 },
  field: { marginTop: 14 },
});
