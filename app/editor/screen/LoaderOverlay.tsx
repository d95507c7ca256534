import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../platform/views/Spinner';

/** Work that is over by then would only make the screen flicker. */
const UNSEEN_MS = 400;

/** Lies over a screen's content and takes its touches. */
export function LoaderOverlay() {
  const [shown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), UNSEEN_MS);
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
