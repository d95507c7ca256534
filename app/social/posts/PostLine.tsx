import { StyleSheet } from 'react-native';

import {
  FeedListItemText_HORIZONTAL_MARGIN,
  FeedListItemText_VERTICAL_MARGIN,
} from '../../ui/posts/actionBarSizes';
import { LinkedText, type LinkedTextProps } from './LinkedText';

/** One of the lines under a post, a squad or a player. An empty one takes up no space. */
export function PostLine({ style, ...rest }: LinkedTextProps) {
  return rest.children ? <LinkedText {...rest} style={[styles.line, style]} /> : null;
}

const styles = StyleSheet.create({
  line: {
    marginHorizontal: FeedListItemText_HORIZONTAL_MARGIN,
    marginTop: FeedListItemText_VERTICAL_MARGIN,
    lineHeight: 18,
  },
});
