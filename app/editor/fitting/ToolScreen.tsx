/*
 * Puts the cross and the check mark into the navigator's header and lays the content out below it.
 * Whether `onDone` is given decides if the check mark is enabled.
 */
import { useHeaderHeight } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useHandBack } from '../../core/navigation/useHandBack';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { useLatest } from '../../core/useLatest';
import { HeaderButton } from '../screen/HeaderButton';

interface ToolScreenProps {
  /** Without it the check mark is disabled. */
  onDone?(): void;
  children: ReactNode;
}

/** A screen under a transparent header with a cross and a check mark. */
export function ToolScreen({ onDone, children }: ToolScreenProps) {
  const styles = useStyles();
  const navigation = useNavigation();
  const leave = useHandBack();
  const done = useLatest(() => onDone?.());
  // Read from the prop, because `done` is a function even when `onDone` is missing.
  const disabled = !onDone;

  useLayoutEffect(() => {
    navigation.setOptions({
      headerBackVisible: false,
      // Leaves with a callback that does nothing, so that no result is handed over.
      headerLeft: () => <HeaderButton icon="close" onPress={() => leave(() => {})} />,
      headerRight: () => <HeaderButton icon="checkmark-outline" disabled={disabled} onPress={done} />,
    });
  }, [navigation, leave, done, disabled]);

  // The content would otherwise begin beneath the transparent header, hence the padding by its
  // height. The safe area covers only the bottom edge.
  return (
    <SafeAreaView edges={['bottom']} style={[styles.screen, { paddingTop: useHeaderHeight() }]}>
      {children}
    </SafeAreaView>
  );
}

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, paddingBottom: space(3), backgroundColor: theme['background-basic-color-1'] },
}));
