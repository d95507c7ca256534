import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { rootStore } from '../../../core/rootStore';
import { space, TOUCH_TARGET } from '../../../core/theme/metrics';
import { useTheme } from '../../../core/theme/ThemeContext';
import { isAuthor } from '../access/pickRules';
import { Tile } from '../lists/Tile';
import { CreatorBar, LikeBar, SettingsBar } from '../sharing/bars';
import { type Template, templateSharing } from './templateSharing';

interface Props {
  template: Template;
  onPress: (template: Template) => void;
  onSettingsPress: (template: Template) => void;
}

export const TemplateTile = memo(function TemplateTile({ template, onPress, onSettingsPress }: Props) {
  const white = useTheme()['text-control-color'];
  return (
    <Tile columns={2} name={template.name} source={{ uri: template.url }} onPress={() => onPress(template)}>
      <CreatorBar author={template.author} style={styles.strip}>
        {isAuthor(template, rootStore.auth.uid) && (
          <SettingsBar tintColor={white} onPress={() => onSettingsPress(template)} style={styles.settings} />
        )}
        <LikeBar
          likes={template.meLikes}
          count={template.likesCount}
          tintColor={white}
          onPress={() => void templateSharing.like(template)}
          style={styles.like}
        />
      </CreatorBar>
    </Tile>
  );
});

const styles = StyleSheet.create({
  // Darker than on a design's tile, or the red like count can't be read in the light theme.
  strip: { backgroundColor: '#000000D9' },
  settings: { paddingHorizontal: space(1) },
  like: { flexDirection: 'row', gap: 3, minWidth: TOUCH_TARGET, padding: space(1) },
});
