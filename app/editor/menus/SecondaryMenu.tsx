import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { makeStyles } from '../../core/theme/ThemeContext';
import { ShapeSelector } from '../layers/shape/ShapeSelector';
import type { MenuStore, SecondaryMenuItem } from '../model/menus/MenuStore';

function Control({ item }: { item: SecondaryMenuItem }) {
  switch (item.type) {
    case 'shape':
      return <ShapeSelector onShapeSelected={item.onShapeChange} />;
    default:
      return null;
  }
}

/** The band of controls. It floats over the panel's lower edge, so that opening it moves nothing. */
export const SecondaryMenu = observer(function SecondaryMenu({ store }: { store: MenuStore }) {
  const styles = useStyles();
  if (!store.secondaryMenu) return null;
  return (
    <View testID="secondary-menu" style={styles.band}>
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
    backgroundColor: theme['background-basic-color-2'],
  },
}));
