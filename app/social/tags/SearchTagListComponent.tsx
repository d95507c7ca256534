import { useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { SEARCH_TAGS_QUERY } from '../../api/documents/search';
import type { SEARCH_TAGS_QUERY_Data } from '../../api/generated/search';
import { makeTextSearchVariables } from '../../api/searchVariables';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { SearchTagCopilotScreen } from '../../tours/tours';
import { useAutoStartCopilot } from '../../tours/useCopilot';
import {
  emptySearchParams,
  Icon,
  ListItem,
  makeSearchLabel,
  PagingListComponent,
  usePagedQuery,
} from '../../ui';
import { Step, ViewStep } from '../../ui/Step';

export type Tag = SEARCH_TAGS_QUERY_Data['tags'][number];

interface Props {
  /** Without the "#". */
  text: string;
  skip?: boolean;
  onTagSelected: (tag: Tag) => void;
}

const keyOf = (tag: Tag) => tag.text;
const hashIcon = () => <Icon name="hash-outline" />;
const firstTagStep = SearchTagCopilotScreen.getInstance().getContext('DailyPostTag');

/** Lists the hashtags that contain a text, each with the number of its posts. */
export function SearchTagListComponent({ text, skip, onTagSelected }: Props) {
  useAutoStartCopilot(SearchTagCopilotScreen.getInstance());
  const variables = makeTextSearchVariables({ text });
  const list = usePagedQuery(SEARCH_TAGS_QUERY, { variables, path: 'tags', keyOf, skip });

  const renderItem = useCallback(
    (tag: Tag, index: number) => (
      <Step context={firstTagStep} disabled={index > 0}>
        <ViewStep>
          <ListItem
            title={`#${tag.text}`}
            description={`${tag.count} ${tr('common.posts', { count: tag.count })}`}
            icon={hashIcon}
            onPress={() => onTagSelected(tag)}
            style={styles.row}
          />
        </ViewStep>
      </Step>
    ),
    [onTagSelected],
  );

  return (
    <PagingListComponent
      key={variables.text}
      {...list}
      keyExtractor={keyOf}
      renderItem={renderItem}
      loaderText={makeSearchLabel(variables.text)}
      empty={emptySearchParams}
    />
  );
}

const styles = StyleSheet.create({ row: { height: 72, gap: space(5), paddingHorizontal: space(5) } });
