import { ApiClient } from '../../../api/ApiClient';
import {
  CHANGE_TEMPLATE_ACCESS,
  DELETE_TEMPLATE,
  LIKE_TEMPLATE,
  SHARE_TEMPLATE,
  TEMPLATE_SHARED_USERS_LIST,
  UNSHARE_TEMPLATE,
} from '../../../api/documents/library';
import type { TemplateDetails } from '../../../api/generated/library';
import { logCatch } from '../../../core/errors/logError';
import { EditorNavigatorNodes } from '../../../core/navigation/routes';
import { tr } from '../../../i18n/tr';
import { templateAccessTexts } from '../access/accessLevels';
import { cachedSharing } from '../sharing/cachedSharing';
import type { Shareable } from '../sharing/Shareable';

/** Only the "Store" and "Shared" lists ask for `sharedToMe`. */
export type Template = TemplateDetails & { sharedToMe?: boolean };

const fields = {
  my: 'templateMySearch',
  community: 'templateCommunitySearch',
  store: 'templateStoreSearch',
  sharedUsers: 'templateSharedUsersList',
};
const cached = cachedSharing<Template>(({ id }) => ({ cacheId: id, fields }));

/** If one record lacks `sharedToMe`, Apollo treats the whole cached "Store" list as missing. */
const complete = (template: Template) => ({ sharedToMe: false, ...template });

export const templateSharing: Shareable<Template> = {
  like: (template) =>
    ApiClient.getInstance()
      .mutate({
        mutation: LIKE_TEMPLATE,
        variables: { id: template.id, created: new Date().toISOString() },
        context: { intent: !template.meLikes },
        optimisticResponse: { likeTemplate: !template.meLikes },
        update: (cache, { data }) => cached.markLiked(cache, template, data?.likeTemplate),
      })
      .catch(logCatch('Unable to like version')),

  remove: (template) =>
    ApiClient.getInstance().mutate({
      mutation: DELETE_TEMPLATE,
      variables: { id: template.id },
      optimisticResponse: { deleteTemplate: true },
      update: (cache, { data }) => data?.deleteTemplate && cached.remove(cache, template),
    }),

  changeAccess: (template, access) =>
    ApiClient.getInstance().mutate({
      mutation: CHANGE_TEMPLATE_ACCESS,
      variables: { id: template.id, access },
      optimisticResponse: { changeTemplateAccess: { ...complete(template), access } },
      update: (cache, { data }) => data && cached.move(cache, data.changeTemplateAccess, access),
    }),

  share: (template, user) =>
    ApiClient.getInstance().mutate({
      mutation: SHARE_TEMPLATE,
      variables: { id: template.id, userIds: [user.id] },
      optimisticResponse: { shareTemplate: complete(template) },
    }),

  unshare: (template, user) =>
    ApiClient.getInstance().mutate({
      mutation: UNSHARE_TEMPLATE,
      variables: { id: template.id, userIds: [user.id] },
      optimisticResponse: { unshareTemplate: complete(template) },
      update: (cache) => cached.unshare(cache, template, user),
    }),

  sharedUsers: ({ id }, text) => ({ query: TEMPLATE_SHARED_USERS_LIST, variables: { text, id } }),
  sharingList: (template, type) => [EditorNavigatorNodes.TemplateSharingList, { template, type }],

  texts: {
    settings: tr('screens.editor.templateSettings'),
    share: tr('screens.editor.shareTemplate'),
    remove: tr('screens.editor.deleteTemplate'),
    confirmRemoval: tr('screens.editor.deleteTemplateConfirmation'),
    access: templateAccessTexts,
  },
};
