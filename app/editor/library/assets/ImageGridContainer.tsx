import { FlashList } from '@shopify/flash-list';
import { StyleSheet } from 'react-native';

import type { ScreenProps } from '../../../core/navigation/feature';
import { rootStore } from '../../../core/rootStore';
import { useTheme } from '../../../core/theme/ThemeContext';
import { useHandBack } from '../../../players/useHandBack';
import { Picture, Touchable } from '../../../ui';

/** Lets the user choose one of the pictures that the caller hands in. */
export function ImageGridContainer({ route }: ScreenProps<'imageGrid'>) {
  const theme = useTheme();
  const handBack = useHandBack();
  return (
    <FlashList
      data={route.params.items}
      numColumns={3}
      keyExtractor={({ title }) => title}
      renderItem={({ item }) => (
        <Touchable
          aria-label={item.title}
          onPress={() => handBack(() => rootStore.navigation.pushImage(item))}
          style={styles.cell}
        >
          <Picture
            source={item.source}
            fit="contain"
            tintColor={item.tintColor ? theme['text-basic-color'] : undefined}
            style={styles.picture}
          />
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  cell: { aspectRatio: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '90%', height: '90%' },
});
