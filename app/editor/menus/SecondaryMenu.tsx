import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { View } from 'react-native';

import { makeStyles } from '../../core/theme/ThemeContext';
import { ShapeSelector } from '../layers/shape/ShapeSelector';
import { ComplexBackgroundMenuComponent } from '../layers/text/menus/ComplexBackgroundMenuComponent';
import { FontsSelectorComponent } from '../layers/text/menus/FontsSelectorComponent';
import { TextStyleSelector } from '../layers/text/menus/TextStyleSelector';
import { ColorSelector } from './colors/ColorSelector';
import type { MenuStore, SecondaryMenuItem } from './MenuStore';
import { SliderMenuComponent } from './SliderMenuComponent';
import { BackgroundMenuComponent, ShadowMenuComponent } from './styleMenus';

function Control({ item }: { item: SecondaryMenuItem }): ReactElement {
  switch (item.type) {
    case 'slider':
      return <SliderMenuComponent store={item.store} />;
    case 'color':
      return <ColorSelector small store={item.store} />;
    case 'background':
      return <BackgroundMenuComponent {...item} />;
    case 'shadow':
      return <ShadowMenuComponent {...item} />;
    case 'font':
      // The key remounts the list for another text, so that it starts at that text's font.
      return <FontsSelectorComponent key={item.layerId} {...item} />;
    case 'complexBackground':
      return <ComplexBackgroundMenuComponent {...item} />;
    case 'textStyle':
      return <TextStyleSelector onStyleSelected={item.onStyleSelected} />;
    case 'shape':
      return <ShapeSelector onShapeSelected={item.onShapeChange} />;
  }
}

/** The band of controls. It floats over the panel's lower edge, so that opening it moves nothing. */
export const SecondaryMenu = observer(function SecondaryMenu({ store }: { store: MenuStore }) {
  const styles = useStyles();
  if (!store.secondaryMenu) return null;
  return (
    <View key={store.openings} testID="secondary-menu" style={styles.band}>
      {store.secondaryItems.map((item) => (
        <Control key={item.type} item={item} />
      ))}
    </View>
  );
});

const useStyles = makeStyles((theme) => ({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    // A browser without a graphics card cuts off a strip at the canvas's upper edge if an opaque view covers
    // its lower edge.
    opacity: 0.99,
    backgroundColor: theme['background-basic-color-2'],
  },
}));
