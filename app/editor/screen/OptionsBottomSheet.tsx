import type { RefObject } from 'react';
import { View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Button, type IconRenderer, ListItem, Text } from '../../ui';
import { BottomSheet, type BottomSheetHandle } from '../../ui/sheets/BottomSheet';

export interface SheetOption {
  title: string;
  icon?: IconRenderer;
  onPress(): void;
}

interface Props {
  sheetRef: RefObject<BottomSheetHandle | null>;
  title: string;
  options: SheetOption[];
}

/** Opens with `expand()`. Pressing an option closes it first. Make it the last child of a screen. */
export function OptionsBottomSheet({ sheetRef, title, options }: Props) {
  const styles = useStyles();
  const close = () => sheetRef.current?.close();

  return (
    <BottomSheet ref={sheetRef} accessibilityLabel={title} backdrop safeBottom>
      <View style={styles.heading}>
        <Text category="h6" role="heading">
          {title}
        </Text>
      </View>
      {options.map((option) => (
        <ListItem
          key={option.title}
          title={option.title}
          icon={option.icon}
          onPress={() => {
            close();
            option.onPress();
          }}
        />
      ))}
      <Button size="large" status="basic" style={styles.close} onPress={close}>
        {tr('screens.chat.close')}
      </Button>
    </BottomSheet>
  );
}

const useStyles = makeStyles((theme) => ({
  heading: {
    alignItems: 'center',
    paddingBottom: space(3),
    marginBottom: space(1),
    borderBottomWidth: 1,
    borderBottomColor: theme['border-basic-color-4'],
  },
  close: { margin: space(4), marginTop: space(2) },
}));
