import { View } from 'react-native';

import { Button, type Copilot, glyph, type GlyphName, TopBarAction } from '../../ui';

type HeaderButtonProps = ({ text: string } | { icon: GlyphName; accessibilityLabel: string }) & {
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
        <Button appearance="ghost" textStyle={!!tintColor && { color: tintColor }} {...press}>
          {face.text}
        </Button>
      ) : (
        <TopBarAction {...face} icon={glyph(face.icon)} tintColor={tintColor} {...press} />
      )}
    </View>
  );
}
