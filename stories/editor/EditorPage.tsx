import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { Editor } from '../../app/editor/Editor';
import type { EditorHost } from '../../app/editor/EditorHost';
import { ContentCreatorStore } from '../../app/editor/model/ContentCreatorStore';
import { editorButtons } from '../../app/editor/screen/editorButtons';
import { inApp } from '../mock/InApp';

const mode = { buttons: editorButtons };

function EmptyEditor() {
  const [document] = useState(() => new ContentCreatorStore());
  return <Editor document={document} navigation={useNavigation<EditorHost['navigation']>()} mode={mode} />;
}

/** Pickers don't open here, so use shapes as layers. */
export const EditorPage = inApp(EmptyEditor);
