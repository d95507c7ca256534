import { localizedAlert } from '../../../ui/dialogs/alerts';

interface Authored {
  author?: { id: string } | null;
  access: string | null;
}

type Template = Authored & { sharedToMe?: boolean };
type Design = Authored & { custom: boolean; shared?: boolean };

export const isAuthor = ({ author }: Pick<Authored, 'author'>, userId: string | undefined): boolean =>
  userId !== undefined && author?.id === userId;

export const mayUseTemplate = (template: Template, userId: string | undefined): boolean =>
  template.sharedToMe === true || isAuthor(template, userId) || template.access === 'community';

export const mayUseOnOwnedCard = (design: Design, userId: string | undefined): boolean =>
  design.shared === true || isAuthor(design, userId);

export const mayUseDesign = (design: Design, userId: string | undefined): boolean =>
  !design.custom || design.access === 'community' || mayUseOnOwnedCard(design, userId);

export function showNoAccess(message: 'noAccessToTemplate' | 'noAccessToCard'): void {
  localizedAlert('screens.editor.accessStore', `screens.editor.${message}`, [{ text: 'ok' }]);
}
