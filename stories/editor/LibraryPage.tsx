import { Children, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { regularCardImageSource } from '../../app/cards/cardSources';
import { space } from '../../app/core/theme/metrics';
import { Tile } from '../../app/editor/library/lists/Tile';
import type { Template } from '../../app/editor/library/templates/templateSharing';
import { TemplateTile } from '../../app/editor/library/templates/TemplateTile';
import { cardDesigns } from '../../server/pictures/cardDesigns';
import { editorBackground, sticker } from '../../server/pictures/pictureUrls';
import { inApp, useLog } from '../mock/InApp';
import { kofi, marta, served } from '../mock/records';
import { Story } from '../Story';

const templates = [
  { name: 'Matchday', author: marta, likesCount: 128, meLikes: true },
  { name: 'Team of the week, with a name that takes two lines', author: kofi, likesCount: 0, meLikes: false },
].map((template, index): Template => {
  const { thumbUrl, width, height } = editorBackground(index + 1);
  return {
    ...template,
    __typename: 'Template',
    id: template.name,
    url: served(thumbUrl),
    width,
    height,
    contentPath: '',
    version: null,
    access: 'community',
  };
});

const designs = cardDesigns.filter(({ season }) => season === '25').slice(-3);

const assets = [
  { name: 'Trophy', source: { uri: served(sticker('trophy').thumbUrl) } },
  { name: 'Boot', source: { uri: served(sticker('boot').thumbUrl) } },
  { name: 'Not loaded', source: { uri: served('/pictures/missing.png') } },
];

/** The size of tiles depends on the window, so the row extends over the story's margins. */
function TileRow({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Story title={title}>
      <View style={styles.row}>
        {Children.map(children, (tile) => (
          <View>{tile}</View>
        ))}
      </View>
    </Story>
  );
}

function Tiles() {
  const log = useLog();
  return (
    <ScrollView>
      <TileRow title="TemplateTile">
        {templates.map((template) => (
          <TemplateTile
            key={template.id}
            template={template}
            onPress={({ name }) => log('onPress')(name)}
            onSettingsPress={log('onSettingsPress')}
          />
        ))}
      </TileRow>
      <TileRow title="Tile, with card designs">
        {designs.map((design) => (
          <Tile
            key={design.id}
            columns={3}
            name={design.name}
            source={regularCardImageSource(design, true)}
            onPress={() => log('onPress')(design.name)}
          />
        ))}
      </TileRow>
      <TileRow title="Tile, with assets and a placeholder">
        {assets.map((asset) => (
          <Tile
            key={asset.name}
            {...asset}
            columns={3}
            placeholder="image-outline"
            onPress={() => log('onPress')(asset.name)}
          />
        ))}
      </TileRow>
    </ScrollView>
  );
}

export const LibraryPage = inApp(Tiles);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', marginHorizontal: -space(4) },
});
