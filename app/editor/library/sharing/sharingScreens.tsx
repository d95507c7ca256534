import type { ScreenProps } from '../../../core/navigation/feature';
import { designSharing } from '../designs/designSharing';
import { templateSharing } from '../templates/templateSharing';
import { SharingList } from './SharingList';

export function SharingListContainer({ route: { params } }: ScreenProps<'sharingList'>) {
  return <SharingList shareable={designSharing} item={params.version} type={params.type} />;
}

export function TemplateSharingListContainer({ route: { params } }: ScreenProps<'templateSharingList'>) {
  return <SharingList shareable={templateSharing} item={params.template} type={params.type} />;
}
