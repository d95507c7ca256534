import { HeaderTitle } from '@react-navigation/elements';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useWindowDimensions } from 'react-native';

import { space } from '../../core/theme/metrics';
import { appInfo } from '../../platform/device/appInfo';

export const headerTitleStyle = { fontFamily: 'opensans-bold', fontWeight: 'normal', fontSize: 17 } as const;

type TitleOption = NativeStackNavigationOptions['headerTitle'];

// The default title grows with Android's font size, and overlaps the back button in the browser.
const customTitle =
  (sides: number): TitleOption =>
  (title) => <Title {...title} sides={sides} />;

/** The centred title of a screen's header. `sides` is the width that the buttons need at each side. */
export const screenTitle = (sides = 40): TitleOption =>
  appInfo.system === 'ios' ? undefined : customTitle(sides);

function Title({ sides, ...title }: { sides: number; children?: string; tintColor?: string }) {
  const maxWidth = useWindowDimensions().width - 2 * sides;
  return (
    <HeaderTitle
      {...title}
      allowFontScaling={false}
      numberOfLines={2}
      style={[
        headerTitleStyle,
        { maxWidth, marginHorizontal: space(2), lineHeight: 21, textAlign: 'center' },
      ]}
    />
  );
}
