import type { ScreenProps } from '../../../core/navigation/feature';
import { useHandBack } from '../../../core/navigation/useHandBack';
import { rootStore } from '../../../core/rootStore';
import { ImageSelectorComponent } from '../../menus/ImageSelectorComponent';

/** Lets the user choose one of the pictures that the caller hands in. */
export function ImageGridContainer({ route }: ScreenProps<'imageGrid'>) {
  const handBack = useHandBack();
  return (
    <ImageSelectorComponent
      items={route.params.items}
      onSelected={(item) => handBack(() => rootStore.navigation.pushImage(item))}
    />
  );
}
