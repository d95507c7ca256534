/*
 * Shows the app's components outside the app, as an index of pages of which one can be open at a
 * time. The outer component settles the theme, waits for the fonts and sets up the providers and
 * hosts that the components rely on. Inside it, one piece of state holds the open page: the index
 * sets it, the back button clears it, and the link that opened the gallery can supply its first
 * value.
 */
import { useLinkingURL } from 'expo-linking';
import { useMemo, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';

import { FlashMessageHost } from '../app/core/errors/FlashMessageHost';
import { useAppFonts } from '../app/core/theme/fonts';
import { PlatformHost } from '../app/core/theme/PlatformHost';
import { space } from '../app/core/theme/metrics';
import { makeStyles, ThemeContext, type ThemeContextType } from '../app/core/theme/ThemeContext';
import type { ThemeChoice } from '../app/core/theme/themes';
import { colorScheme } from '../app/platform/device/colorScheme';
import {
  DynamicStatusBar,
  glyph,
  Icon,
  ListItem,
  PickerHost,
  Text,
  ToastHost,
  TopBar,
  TopBarAction,
} from '../app/ui';
import { type GalleryPage, pages, sections } from './pages';

export function Gallery() {
  // With no link, or one without a query, this is an empty set of parameters and each `get`
  // answers null. A link that ends in `?theme=light` gives "light" for `theme`.
  const address = new URLSearchParams(useLinkingURL()?.split('?')[1]);
  const [choice, toggleTheme] = useState<ThemeChoice>();
  // The button's choice wins over the link, and the link over the device. Whatever is not exactly
  // "light" counts as dark, so an unknown theme in a link is harmless.
  const currentTheme =
    (choice ?? address.get('theme') ?? colorScheme.current()) === 'light' ? 'light' : 'dark';
  // A new object here would render every reader of the context again, so it changes only with the
  // theme. The state setter is stable and need not be a dependency.
  const context = useMemo<ThemeContextType>(() => ({ currentTheme, toggleTheme }), [currentTheme]);
  // This return has to stay below all the hooks, because React needs the same hooks to run in
  // every render.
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
  // Undefined if the link names no page or an unknown one, and then the gallery starts at the
  // index.
  const first = pages.find(({ name }) => name === firstPage);
  const [shown, show] = useState(first);
  const otherTheme = currentTheme === 'dark' ? 'light' : 'dark';
  // While the page from the link is open, the index is not mounted at all, so such a link renders
  // that page alone. Pages with `isScreen` get no ScrollView around them and must handle their own
  // scrolling.
  return (
    <SafeAreaView style={styles.screen}>
      <TopBar
        title={shown?.title ?? 'Kovira gallery'}
        style={styles.bar}
        left={
          shown && (
            <TopBarAction
              icon={glyph('arrow-ios-back')}
              accessibilityLabel="All pages"
              onPress={() => show(undefined)}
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
      {/* The index is only hidden while a page is open, so that it keeps its scroll position. */}
      {(!shown || shown !== first) && <Index hidden={!!shown} onOpen={show} />}
      {shown && (
        <View testID="gallery" style={styles.page}>
          {shown.isScreen ? (
            <shown.Page />
          ) : (
            <ScrollView keyboardShouldPersistTaps="handled">
              <shown.Page />
            </ScrollView>
          )}
        </View>
      )}
    </SafeAreaView>
  );
}

/**
 * Hiding works by style instead of unmounting, since an unmounted ScrollView would start at the
 * top again.
 */
function Index({ hidden, onOpen }: { hidden: boolean; onOpen: (page: GalleryPage) => void }) {
  const styles = useStyles();
  return (
    <ScrollView testID="index" style={hidden && styles.hidden}>
      {Object.entries(sections).map(([heading, entries]) => (
        <View key={heading}>
          <Text role="heading" category="h6" status="primary" style={styles.heading}>
            {heading}
          </Text>
          {entries.map((page) => (
            <ListItem
              key={page.name}
              title={page.title}
              description={page.shows}
              accessory={<Icon name="chevron-right-outline" />}
              onPress={() => onOpen(page)}
            />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((theme) => ({
  screen: { flex: 1, backgroundColor: theme['background-basic-color-1'] },
  bar: { borderBottomWidth: 1, borderColor: theme['border-basic-color-2'] },
  page: { flex: 1 },
  hidden: { display: 'none' },
  heading: { marginTop: space(6), marginBottom: space(1), paddingHorizontal: space(4) },
}));
