import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** Lies over a screen's content and takes its touches. */
export function LoaderOverlay() {
  return (
    <View testID="loader-overlay" style={[StyleSheet.absoluteFill, styles.overlay]}>
      <ActivityIndicator color="white" size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000080' },
});
