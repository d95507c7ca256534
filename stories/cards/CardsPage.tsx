/*
 * Lays the sample cards out in stories, to compare seasons, sizes and kinds of player. The first
 * story shows every season at once and does not depend on any choice. The buttons in the second
 * set the season that all the stories below them share.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../app/core/theme/metrics';
import { currentSeason, seasons } from '../../app/game/seasons';
import { Button, Text } from '../../app/ui';
import { Story } from '../Story';
import { SampleRegular, SampleShort } from './SampleCard';
import { sampleNames } from './samplePlayers';
import { Workbench } from './Workbench';

/**
 * Copied first, because `reverse` changes an array in place and `seasons` is shared with the app.
 */
const latestFirst = [...seasons].reverse();

export function CardsPage() {
  // Starts at the app's current season and is forgotten when the page is closed.
  const [season, setSeason] = useState(currentSeason);
  // The widths of the short cards lie on both sides of the limit of 100 in `SampleShort`: 200 and
  // 104 show the full avatar, while 56 drops it along with the alternative positions. The season
  // is also the key of the workbench, so choosing another one mounts it anew and clears its hidden
  // elements, switches and picture, which belong to the former card.
  return (
    <>
      <Story title="All seasons" row>
        {latestFirst.map((each) => (
          <View key={each} testID={`season-${each}`} style={styles.labelled}>
            <View style={styles.pair}>
              <SampleRegular sample="Striker" season={each} width={196} />
              <SampleShort sample="Striker" season={each} width={116} username />
            </View>
            <Text category="c1" appearance="hint">
              Season {each}
            </Text>
          </View>
        ))}
      </Story>
      <Story title="One season, closely" row>
        {latestFirst.map((each) => (
          <Button
            key={each}
            size="small"
            status={each === season ? 'primary' : 'basic'}
            onPress={() => setSeason(each)}
          >
            {each}
          </Button>
        ))}
      </Story>
      <Story title="Three sizes" row>
        <SampleRegular sample="Special" season={season} width={328} showFirstOwner />
        <SampleRegular sample="Special" season={season} width={156} smallCard />
        <SampleRegular sample="Special" season={season} width={104} smallCard hideAltPositions />
        {[200, 104, 56].map((width) => (
          <SampleShort key={width} sample="Special" season={season} width={width} />
        ))}
      </Story>
      <Story title="Players" row>
        {sampleNames.map((sample) => (
          <View key={sample} style={styles.labelled}>
            <View style={styles.pair}>
              <SampleRegular sample={sample} season={season} width={208} />
              <SampleShort sample={sample} season={season} width={112} username />
            </View>
            <Text category="c1" appearance="hint">
              {sample}
            </Text>
          </View>
        ))}
      </Story>
      <Story title="Hiding and tapping">
        <Workbench key={season} season={season} />
      </Story>
    </>
  );
}

const styles = StyleSheet.create({
  labelled: { alignItems: 'center', gap: space(1) },
  pair: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
