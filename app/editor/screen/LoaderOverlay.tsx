import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../platform/views/Spinner';

/** The overlay is invisible at first, since the screen would flicker during short work. */
const INVISIBLE_MS = 400;

/** Covers a screen's content and blocks touches. */
export function LoaderOverlay() {
  const [shown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), INVISIBLE_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View
      testID="loader-overlay"
      collapsable={false}
      style={[StyleSheet.absoluteFill, shown && styles.dimmed]}
    >
      {shown && <Spinner color="white" size="large" />}
    </View>
  );
}

const styles = StyleSheet.create({
  dimmed: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000080' },
});
