import { useLinkingURL } from 'expo-linking';
import { useMemo, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';

import { FlashMessageHost } from '../app/core/errors/FlashMessageHost';
import { useAppFonts } from '../app/core/fonts';
import { PlatformHost } from '../app/core/PlatformHost';
import { space } from '../app/core/theme/metrics';
import { makeStyles, ThemeContext, type ThemeContextType } from '../app/core/theme/ThemeContext';
import type { ThemeChoice } from '../app/core/theme/themes';
import { colorScheme } from '../app/platform/device/colorScheme';
import {
  Button,
  DynamicStatusBar,
  glyph,
  PickerHost,
  Text,
  ToastHost,
  TopBar,
  TopBarAction,
} from '../app/ui';
import { type GalleryPage, pages } from './pages';
import { Frame } from './Story';

const listed = pages.filter((page) => !page.unlisted);

export function Gallery() {
  const address = new URLSearchParams(useLinkingURL()?.split('?')[1]);
  const [choice, toggleTheme] = useState<ThemeChoice>();
  const currentTheme =
    (choice ?? address.get('theme') ?? colorScheme.current()) === 'light' ? 'light' : 'dark';
  const context = useMemo<ThemeContextType>(() => ({ currentTheme, toggleTheme }), [currentTheme]);
  if (!useAppFonts()) return null;

  return (
    <ThemeContext value={context}>
      <SafeAreaProvider>
        <GestureHandlerRootView>
          <DynamicStatusBar currentTheme={currentTheme} />
          <Pages firstPage={address.get('page')} {...context} />
          <ToastHost />
          <PickerHost />
          <PlatformHost />
          <FlashMessageHost />
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </ThemeContext>
  );
}

function Pages({ firstPage, currentTheme, toggleTheme }: ThemeContextType & { firstPage: string | null }) {
  const styles = useStyles();
  const [alone, setAlone] = useState(pages.find(({ name }) => name === firstPage));
  const otherTheme = currentTheme === 'dark' ? 'light' : 'dark';
  return (
    <SafeAreaView style={styles.screen}>
      <TopBar
        title={alone?.title ?? 'Kovira gallery'}
        style={styles.bar}
        left={
          alone && (
            <TopBarAction
              icon={glyph('arrow-ios-back')}
              accessibilityLabel="All pages"
              onPress={() => setAlone(undefined)}
            />
          )
        }
        right={
          <TopBarAction
            icon={glyph(otherTheme === 'dark' ? 'moon-outline' : 'sun-outline')}
            accessibilityLabel={`Use the ${otherTheme} theme`}
            onPress={() => toggleTheme(otherTheme)}
          />
        }
      />
      {alone?.isScreen ? (
        <alone.Page />
      ) : (
        <ScrollView key={alone?.name} testID="gallery" keyboardShouldPersistTaps="handled">
          {alone ? <alone.Page /> : <AllPages onOpen={setAlone} />}
        </ScrollView>
      )}
    </SafeAreaView>
  );
}

function AllPages({ onOpen }: { onOpen: (page: GalleryPage) => void }) {
  const styles = useStyles();
  return (
    <>
      <View style={styles.contents}>
        {listed.map((page) => (
          <Button key={page.name} size="small" status="basic" onPress={() => onOpen(page)}>
            {page.title}
          </Button>
        ))}
      </View>
      {listed.map(({ name, title, Page, isScreen }) => (
        <View key={name}>
          <Text role="heading" category="h4" style={styles.heading}>
            {title}
          </Text>
          {isScreen ? (
            <View style={styles.framed}>
              <Frame height={480}>
                <Page />
              </Frame>
            </View>
          ) : (
            <Page />
          )}
        </View>
      ))}
    </>
  );
}

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: theme['background-basic-color-1'] },
  bar: { borderBottomWidth: 1, borderColor: theme['border-basic-color-2'] },
  contents: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2), padding: space(4) },
  heading: { marginTop: space(8), paddingHorizontal: space(4) },
  framed: { padding: space(4) },
}));
