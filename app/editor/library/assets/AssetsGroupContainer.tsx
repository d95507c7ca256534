import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { ScreenProps } from '../../../core/navigation/feature';
import { useCustomBackAction } from '../../../core/navigation/useCustomBackAction';
import { useHandBack } from '../../../core/navigation/useHandBack';
import { rootStore } from '../../../core/rootStore';
import type { Asset } from '../../../core/stores/NavigationStore';
import { capitalize } from '../../../core/text/format';
import { space } from '../../../core/theme/metrics';
import { UnderSearchField } from '../../../platform/keyboard/aboveKeyboard';
import { AssetsCopilotScreen } from '../../../tours/tours';
import { useAutoStartCopilot } from '../../../tours/useCopilot';
import { InputAlert, SearchField, Step, ViewStep } from '../../../ui';
import { AddButton } from '../lists/AddButton';
import { LibraryTabs, tabTitles } from '../lists/LibraryTabs';
import { AssetsList } from './AssetsList';
import { useAssetUpload } from './useAssetUpload';

const tabs = [
  { key: 'fut', title: 'FUT', custom: false },
  { key: 'sorvani', title: tabTitles.sorvani, custom: true },
];

/** Lets the user choose a picture of a group, from the app or the community, or upload a new one. */
export function AssetsGroupContainer({ navigation, route }: ScreenProps<'assetsGroup'>) {
  const { groupId, name, custom } = route.params;
  const [tabIndex, setTabIndex] = useState(custom ? 1 : 0);
  const [search, setSearch] = useState('');
  const handBack = useHandBack();
  const pick = (asset: Asset) => handBack(() => rootStore.navigation.pushAsset(asset));
  const upload = useAssetUpload(route.params, pick);

  const tour = AssetsCopilotScreen.getInstance();
  useAutoStartCopilot(tour);
  useCustomBackAction(navigation);
  useLayoutEffect(() => navigation.setOptions({ title: capitalize(name) }), [navigation, name]);

  return (
    <>
      <Step context={tour.getContext('SearchInput')}>
        <ViewStep style={styles.search}>
          <SearchField onChangeText={setSearch} />
        </ViewStep>
      </Step>
      <UnderSearchField>
        <LibraryTabs
          tabs={tabs}
          index={tabIndex}
          onIndexChange={setTabIndex}
          barStep={tour.getContext('TypeSelector')}
          renderPage={(tab) => (
            <AssetsList groupId={groupId} custom={tab.custom} search={search} onPress={pick} />
          )}
        />
        <AddButton loading={upload.uploading} onPress={upload.start} step={tour.getContext('AddButton')} />
      </UnderSearchField>
      <InputAlert {...upload.dialog} />
    </>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: space(4), marginVertical: space(1) } });
