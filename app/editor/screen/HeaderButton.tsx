import { View } from 'react-native';

import { tr } from '../../i18n/tr';
import { type Copilot, glyph, TopBarAction, TopBarText } from '../../ui';

/** The accessibility label of a button with this icon. */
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

type ButtonContent =
  { text: string } | { icon: keyof typeof labels; accessibilityLabel?: string; tintColor?: string };

type HeaderButtonProps = ButtonContent & {
  onPress: () => void;
  disabled?: boolean;
  copilot?: Copilot;
};

export function HeaderButton({ copilot, onPress, disabled, ...content }: HeaderButtonProps) {
  const press = { onPress, disabled };
  return (
    <View {...copilot}>
      {'text' in content ? (
        <TopBarText {...press}>{content.text}</TopBarText>
      ) : (
        <TopBarAction
          accessibilityLabel={labels[content.icon]}
          {...content}
          icon={glyph(content.icon)}
          {...press}
        />
      )}
    </View>
  );
}
