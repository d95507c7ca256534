import { useCallback } from 'react';

import {
  COMMUNITY_TEMPLATES_QUERY,
  MY_TEMPLATES_QUERY,
  SHARED_TEMPLATES_QUERY,
  STORE_TEMPLATES_QUERY,
} from '../../../api/documents/library';
import { useHandBack } from '../../../core/navigation/useHandBack';
import { rootStore } from '../../../core/rootStore';
import { UnderSearchField } from '../../../platform/keyboard/aboveKeyboard';
import { makePagingVariables, usePagedQuery } from '../../../ui';
import { AccessLevelModal } from '../access/AccessLevelModal';
import { mayUseTemplate, showNoAccess } from '../access/pickRules';
import { useItemSettings } from '../access/useItemSettings';
import { useHeaderSearch } from '../lists/InputBar';
import { RememberedTabs, tabTitles } from '../lists/LibraryTabs';
import { PickGrid } from '../lists/PickGrid';
import { recentPicks } from '../lists/recentPicks';
import { type Template, templateSharing } from './templateSharing';
import { TemplateTile } from './TemplateTile';

const tab = (key: keyof typeof tabTitles, query: typeof MY_TEMPLATES_QUERY) => ({
  key,
  title: tabTitles[key],
  query,
  picks: recentPicks<Template>(`Templates_${key}`),
});

const tabs = [
  tab('store', STORE_TEMPLATES_QUERY),
  tab('sorvani', COMMUNITY_TEMPLATES_QUERY),
  tab('my', MY_TEMPLATES_QUERY),
  tab('shared', SHARED_TEMPLATES_QUERY),
];

/** Lets the user choose a template for a new post, and authors manage theirs. */
export function TemplateStoreContainer() {
  const search = useHeaderSearch();
  const handBack = useHandBack();
  const { showSettings, accessModal } = useItemSettings(templateSharing);

  function pick(template: Template) {
    if (!mayUseTemplate(template, rootStore.auth.uid)) showNoAccess('noAccessToTemplate');
    else handBack(() => rootStore.navigation.pushTemplate(template));
  }

  return (
    <UnderSearchField>
      <RememberedTabs
        storageKey="templateStoreIndex"
        tabs={tabs}
        renderPage={(tab) => (
          <TemplateGrid tab={tab} search={search} onPress={pick} onSettingsPress={showSettings} />
        )}
      />
      <AccessLevelModal {...accessModal} />
    </UnderSearchField>
  );
}

interface GridProps {
  tab: (typeof tabs)[number];
  search: string;
  onPress: (template: Template) => void;
  onSettingsPress: (template: Template) => void;
}

function TemplateGrid({ tab: { query, picks }, search, onPress, onSettingsPress }: GridProps) {
  const list = usePagedQuery(query, {
    variables: { text: search, ...makePagingVariables(20) },
    path: 'templates',
    pageSize: 21,
  });
  const renderTile = useCallback(
    (template: Template, pick: typeof onPress) => (
      <TemplateTile template={template} onPress={pick} onSettingsPress={onSettingsPress} />
    ),
    [onSettingsPress],
  );
  return <PickGrid list={list} columns={2} picks={picks} renderTile={renderTile} onPress={onPress} />;
}
