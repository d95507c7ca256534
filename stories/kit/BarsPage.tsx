import { useState } from 'react';
import { View } from 'react-native';

import {
  Badge,
  DeleteIcon,
  glyph,
  Icon,
  ListBar,
  ListBarChoice,
  ListItem,
  PitchIcon,
  SaveIcon,
  ShareIcon,
  TabPages,
  Text,
  Toggle,
  TopBar,
  TopBarAction,
  TopBarText,
  TopTabbar,
} from '../../app/ui';
import { Frame, Outcome, Story } from '../Story';

const routes = [{ key: 'stats', title: 'Stats' }, { key: 'prices', title: 'Prices' }, { key: 'untitled' }];

export function BarsPage() {
  const [index, setIndex] = useState(0);
  const [alerts, setAlerts] = useState(true);
  const [pressed, setPressed] = useState<string>();
  const back = <TopBarAction icon={glyph('arrow-ios-back')} accessibilityLabel="Back" />;
  return (
    <>
      <Story title="TopBar">
        <Frame>
          <TopBar
            title="Feed"
            right={
              <TopBarAction icon={glyph('bell-outline')} accessibilityLabel="Activity, 3 new">
                <Badge size={16} offset={-4} title={3} />
              </TopBarAction>
            }
          />
        </Frame>
        <Frame>
          <TopBar
            title="Sunday XI"
            left={back}
            right={
              <>
                <TopBarAction icon={ShareIcon} accessibilityLabel="Share" />
                <TopBarAction icon={SaveIcon} accessibilityLabel="Save" disabled />
              </>
            }
          />
        </Frame>
        <Frame>
          <TopBar
            title="A title far too long for the room that a phone has"
            left={back}
            right={<TopBarText>Done</TopBarText>}
          />
        </Frame>
      </Story>
      <Story title="TopTabbar">
        <Frame height={110}>
          <TabPages
            navigationState={{ index, routes }}
            onIndexChange={setIndex}
            renderTabBar={(props) => <TopTabbar {...props} />}
            renderScene={({ route }) => (
              <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
                <Text appearance="hint">The {route.key} page</Text>
              </View>
            )}
          />
        </Frame>
      </Story>
      <Story title="ListBar">
        <Frame>
          <ListBar>
            <ListBarChoice label="Rating" active onPress={() => setPressed('Rating')} />
            <ListBarChoice label="Price" onPress={() => setPressed('Price')} />
            <ListBarChoice label="Popular first" isSortButton onPress={() => setPressed('Popular first')} />
          </ListBar>
        </Frame>
      </Story>
      <Story title="ListItem">
        <Frame>
          <ListItem
            title="Formation"
            description="4-3-3"
            icon={PitchIcon}
            accessory={<Icon name="chevron-right-outline" />}
            onPress={() => setPressed('Formation')}
          />
          <ListItem
            title="Messages"
            icon={glyph('message-circle-outline')}
            accessory={<Badge size={22} offset={0} title={12} />}
            onPress={() => setPressed('Messages')}
          />
          <ListItem
            title="Alerts"
            icon={glyph('bell-outline')}
            accessory={<Toggle accessibilityLabel="Alerts" checked={alerts} onChange={setAlerts} />}
          />
          <ListItem
            title="Delete squad"
            icon={DeleteIcon}
            status="danger"
            onPress={() => setPressed('Delete')}
          />
        </Frame>
        <Outcome value={pressed} />
      </Story>
      <Story title="Badge" row>
        <Badge size={16} title={1} />
        <Badge size={20} title={24} />
        <Badge size={28} title={99} />
        <Badge size={16} title={1234} />
      </Story>
    </>
  );
}
