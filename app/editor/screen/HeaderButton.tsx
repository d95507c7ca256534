import { View } from 'react-native';

import { type Copilot, glyph, type GlyphName, TopBarAction, TopBarText } from '../../ui';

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
        <TopBarText textStyle={!!tintColor && { color: tintColor }} {...press}>
          {face.text}
        </TopBarText>
      ) : (
        <TopBarAction {...face} icon={glyph(face.icon)} tintColor={tintColor} {...press} />
      )}
    </View>
  );
}
