import { StyleSheet } from 'react-native';

import { Touchable } from '../../ui';
import {
  FeedListItemText_HORIZONTAL_MARGIN,
  FeedListItemText_VERTICAL_MARGIN,
} from '../../ui/posts/actionBarSizes';
import { LinkedText, type LinkHandlers } from './LinkedText';
import { type PreviewedComment, previewLines } from './postLines';

interface Props extends LinkHandlers {
  comments: readonly PreviewedComment[];
  onPress?: () => void;
}

/** The last comments, as one button: a short comment would be too small for a button of its own. */
export function CommentsPreview({ comments, onPress, ...links }: Props) {
  if (comments.length === 0) return null;
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <LinkedText {...links} inButton style={styles.text}>
        {previewLines(comments)}
      </LinkedText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // With a single line, the button is just high enough for a finger.
  button: {
    marginTop: -1,
    paddingTop: FeedListItemText_VERTICAL_MARGIN + 1,
    paddingHorizontal: FeedListItemText_HORIZONTAL_MARGIN,
  },
  text: { lineHeight: 18 },
});
