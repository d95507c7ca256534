import { useState } from 'react';

import type { ScreenProps } from '../../core/navigation/feature';
import { rootStore } from '../../core/rootStore';
import { keyboard } from '../../platform/keyboard/keyboard';
import { addMorePhotos, tagPlayer } from './attachments';
import { CreatePost } from './CreatePost';
import { PostDraft } from './PostDraft';
import { isVideo, type PostScreen, type PostSource, sendPost } from './sendPost';

export const CreatePostContainer = ({ route, navigation }: ScreenProps<'createPost'>) => (
  <PostComposer source={{ kind: 'editor', ...route.params }} routeKey={route.key} navigation={navigation} />
);

export const ShareSquadPostContainer = ({ route, navigation }: ScreenProps<'shareSquadPost'>) => (
  <PostComposer source={{ kind: 'squad', ...route.params }} routeKey={route.key} navigation={navigation} />
);

export const SharePlayerPostContainer = ({ route, navigation }: ScreenProps<'sharePlayerPost'>) => (
  <PostComposer source={{ kind: 'player', ...route.params }} routeKey={route.key} navigation={navigation} />
);

interface Props {
  source: PostSource;
  routeKey: string;
  navigation: ScreenProps<'createPost'>['navigation'];
}

function PostComposer({ source, routeKey, navigation }: Props) {
  const fromEditor = source.kind === 'editor';
  const [draft] = useState(
    () => new PostDraft(rootStore.settings, fromEditor ? rootStore.history?.getPlayers() : []),
  );
  const screen: PostScreen = {
    isOpen: () => navigation.getState().routes.some(({ key }) => key === routeKey),
    closeAll: () => navigation.popToTop(),
  };

  return (
    <CreatePost
      draft={draft}
      store={rootStore.profile}
      contentPath={source.thumbImage.path}
      video={isVideo(source)}
      onAddMorePhotos={() => addMorePhotos(draft)}
      onTagPlayers={fromEditor ? () => tagPlayer(draft, navigation) : undefined}
      onPost={() => void sendPost(source, draft, screen)}
      onCancel={() => keyboard.beforeLeaving(() => navigation.isFocused() && navigation.goBack())}
    />
  );
}
