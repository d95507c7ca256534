import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { setArray } from '../../app/core/storage';
import { radius, space } from '../../app/core/theme/metrics';
import { makeStyles } from '../../app/core/theme/ThemeContext';
import type { Scroller } from '../../app/platform/scrolling/scrollIntoView';
import { TourProvider } from '../../app/tours/TourProvider';
import { ProfileCopilotScreen } from '../../app/tours/tours';
import { useAutoStartCopilotInScrollView } from '../../app/tours/useCopilot';
import { Button, ButtonStep, Input, Step, Text, TouchableOpacityStep, ViewStep } from '../../app/ui';
import { Story } from '../Story';

const Stack = createNativeStackNavigator();
const tour = ProfileCopilotScreen.getInstance();

/** A tour on a sample screen, in its own navigator. */
export function TourPage() {
  const styles = useStyles();
  return (
    <TourProvider>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: styles.screen }}>
          <Stack.Screen name="start" component={Start} />
          <Stack.Screen name="toured" component={Toured} />
          <Stack.Screen name="tutorial" component={Tutorial} />
        </Stack.Navigator>
      </NavigationContainer>
    </TourProvider>
  );
}

function OpenButton() {
  const navigation = useNavigation();
  return (
    <Button onPress={() => navigation.dispatch({ type: 'PUSH', payload: { name: 'toured' } })}>
      Open the screen
    </Button>
  );
}

function CloseButton() {
  const navigation = useNavigation();
  return (
    <Button status="basic" onPress={() => navigation.goBack()}>
      Close the screen
    </Button>
  );
}

function Start() {
  return (
    <Story title="A tour shows the steps that this device has not seen">
      <OpenButton />
      <Button status="basic" onPress={() => setArray(tour.storageKey(), [])}>
        Forget the seen steps
      </Button>
    </Story>
  );
}

function Toured() {
  const styles = useStyles();
  const [scrollView, setScrollView] = useState<Scroller | null>(null);
  useAutoStartCopilotInScrollView(tour, scrollView);
  return (
    <ScrollView ref={setScrollView} contentContainerStyle={styles.content}>
      <View style={styles.row}>
        <Step context={tour.getContext('Avatar')}>
          <ViewStep testID="Avatar" style={styles.avatar} />
        </Step>
        <Step context={tour.getContext('LikesCount')}>
          <ViewStep testID="LikesCount" style={styles.wide}>
            <Input placeholder="Likes" />
          </ViewStep>
        </Step>
        <Step context={tour.getContext('InAppRank')}>
          <TouchableOpacityStep testID="InAppRank">
            <Text category="h5">#12</Text>
          </TouchableOpacityStep>
        </Step>
      </View>
      <Step context={tour.getContext('FollowButton')} disabled>
        <ButtonStep status="basic">Not in the tour</ButtonStep>
      </Step>
      <OpenButton />
      <CloseButton />
      <Step context={tour.getContext('DirectMessageButton')}>
        <ViewStep testID="DirectMessageButton" style={styles.tall}>
          <Text appearance="hint">Taller than a small phone</Text>
        </ViewStep>
      </Step>
      <Step context={tour.getContext('HallOfFameTab')}>
        <ButtonStep testID="HallOfFameTab" appearance="outline">
          Hall Of Fame
        </ButtonStep>
      </Step>
    </ScrollView>
  );
}

function Tutorial({ route }: { route: { params?: { type?: string } } }) {
  return (
    <Story title={`Tutorial: ${route.params?.type}`}>
      <CloseButton />
    </Story>
  );
}

const useStyles = makeStyles((theme) => ({
  screen: { backgroundColor: theme['background-basic-color-1'] },
  content: { gap: space(4), padding: space(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: space(4) },
  avatar: { width: 72, height: 72, borderRadius: 36, backgroundColor: theme['color-info-default'] },
  wide: { flex: 1 },
  tall: {
    height: 700,
    padding: space(4),
    borderRadius: radius.small,
    backgroundColor: theme['background-basic-color-3'],
  },
}));
