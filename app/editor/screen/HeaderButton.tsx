import { View } from 'react-native';

import { tr } from '../../i18n/tr';
import { type Copilot, glyph, TopBarAction, TopBarText } from '../../ui';

/** What a screen reader calls a button with this icon. */
const labels = {
  close: tr('common.close'),
  'checkmark-outline': tr('common.done'),
  'corner-up-left-outline': tr('screens.contentCreator.undo'),
  'corner-up-right-outline': tr('screens.contentCreator.redo'),
  'layers-outline': tr('screens.contentCreator.layers.title'),
  'download-outline': tr('screens.editor.imageOptions'),
  'repeat-outline': tr('screens.contentCreator.filters.reset'),
  'copy-outline': tr('screens.contentCreator.filters.applyLayer'),
};

type HeaderButtonProps = ({ text: string } | { icon: keyof typeof labels; accessibilityLabel?: string }) & {
  onPress: () => void;
  disabled?: boolean;
  tintColor?: string;
  copilot?: Copilot;
};

export function HeaderButton({ copilot, onPress, disabled, tintColor, ...face }: HeaderButtonProps) {
  const press = { onPress, disabled };
  return (
    <View {...copilot}>
      {'text' in face ? (
        <TopBarText textStyle={!!tintColor && { color: tintColor }} {...press}>
          {face.text}
        </TopBarText>
      ) : (
        <TopBarAction
          icon={glyph(face.icon)}
          accessibilityLabel={face.accessibilityLabel ?? labels[face.icon]}
          tintColor={tintColor}
          {...press}
        />
      )}
    </View>
  );
}
