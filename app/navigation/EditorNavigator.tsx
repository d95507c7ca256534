import { useRightOfWay } from '../platform/dialogs/rightOfWay';
import { ScreenStack } from './ScreenStack';
import { aboveEdge } from './aboveEdge';
import { editorStack } from './stacks';

export function EditorNavigator() {
  useRightOfWay('work');
  return <ScreenStack routes={editorStack} layout={aboveEdge} />;
}
