import { tr } from '../../../i18n/tr';

/** Who may use a template or a design: its author, everyone, or the users with whom the author shares it. */
export type AccessLevel = 'private' | 'community' | 'store';

type LevelDescriptions = Record<AccessLevel, string>;

export interface AccessTexts {
  title: string;
  description: string;
  levelDescriptions: LevelDescriptions;
}

const templateStoreAccessLevelDescriptions: LevelDescriptions = {
  private: tr('screens.editor.templateAccessPrivateMessage'),
  community: tr('screens.editor.templateAccessCommunityMessage'),
  store: tr('screens.editor.templateAccessStoreMessage'),
};

const rarityStoreAccessLevelDescriptions: LevelDescriptions = {
  private: tr('screens.editor.accessPrivateMessage'),
  community: tr('screens.editor.accessCommunityMessage'),
  store: tr('screens.editor.accessStoreMessage'),
};

export const templateAccessTexts: AccessTexts = {
  title: tr('screens.editor.templateAccessModalTitle'),
  description: tr('screens.editor.templateAccessModalDescription'),
  levelDescriptions: templateStoreAccessLevelDescriptions,
};

export const rarityAccessTexts: AccessTexts = {
  title: tr('screens.editor.cardAccessModalTitle'),
  description: tr('screens.editor.cardAccessModalDescription'),
  levelDescriptions: rarityStoreAccessLevelDescriptions,
};
