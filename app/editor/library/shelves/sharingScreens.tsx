import type { ScreenProps } from '../../../core/navigation/feature';
import { designShelf } from '../designs/designShelf';
import { templateShelf } from '../templates/templateShelf';
import { SharingList } from './SharingList';

export function SharingListContainer({ route: { params } }: ScreenProps<'sharingList'>) {
  return <SharingList shelf={designShelf} item={params.version} type={params.type} />;
}

export function TemplateSharingListContainer({ route: { params } }: ScreenProps<'templateSharingList'>) {
  return <SharingList shelf={templateShelf} item={params.template} type={params.type} />;
}
