import { HeaderTitle } from '@react-navigation/elements';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useWindowDimensions } from 'react-native';

import { space } from '../../core/theme/metrics';
import { appInfo } from '../../platform/device/appInfo';

export const headerTitleStyle = { fontFamily: 'opensans-bold', fontWeight: 'normal', fontSize: 17 } as const;

type TitleOption = NativeStackNavigationOptions['headerTitle'];

// Android's own title grows with the device's font size, and the browser's runs into the back arrow.
const drawn =
  (sides: number): TitleOption =>
  (title) => <Title {...title} sides={sides} />;

/** The title in the middle of a screen's header. Where buttons need more than 40 points at a side, say how many. */
export const screenTitle = (sides = 40): TitleOption => (appInfo.system === 'ios' ? undefined : drawn(sides));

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
