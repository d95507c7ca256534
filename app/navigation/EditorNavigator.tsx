import { useUiPriority } from '../platform/dialogs/uiPriority';
import { ScreenStack } from './ScreenStack';
import { safeAreaLayout } from './safeAreaLayout';
import { editorStack } from './stacks';

export function EditorNavigator() {
  useUiPriority('work');
  return <ScreenStack routes={editorStack} layout={safeAreaLayout} />;
}
