import { type ComponentRef, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { avatarPlaceholder, logo } from '../../app/core/media/images';
import type { CaptureSettings } from '../../app/platform/media/captureRules';
import { captureView } from '../../app/platform/media/captureView';
import { Button, Picture, type PictureSource } from '../../app/ui';
import { Outcome, Story } from '../Story';

interface Take {
  title: string;
  settings: CaptureSettings;
  /** Added to the view at the moment when the capture starts. */
  late?: PictureSource;
}

const takes: Take[] = [
  { title: 'PNG', settings: { width: 1030 } },
  { title: 'JPEG', settings: { format: 'jpg', quality: 0.8 } },
  { title: 'With a late picture', settings: {}, late: logo.imageSource },
  { title: 'With a lost picture', settings: {}, late: { uri: 'file:///gone.png' } },
];

export function CapturePage() {
  const view = useRef<ComponentRef<typeof View>>(null);
  const [late, setLate] = useState<PictureSource>();
  const [result, setResult] = useState<{ uri?: string; failure?: string }>({});

  function take({ settings, late }: Take) {
    setLate(late);
    setResult({});
    captureView(view, settings).then(
      (uri) => setResult({ uri }),
      (error: Error) => setResult({ failure: error.message }),
    );
  }

  return (
    <Story title="captureView" row>
      <View ref={view} collapsable={false} style={styles.view}>
        <Picture
          source={avatarPlaceholder.imageSource}
          fit="contain"
          tintColor="#FFB547"
          style={styles.tile}
        />
        <Picture source={late} tintColor="#35D185" style={styles.late} />
      </View>
      <Picture
        source={result.uri ? { uri: result.uri } : null}
        accessibilityLabel="Captured"
        style={styles.view}
      />
      {takes.map((each) => (
        <Button key={each.title} status="basic" onPress={() => take(each)}>
          {each.title}
        </Button>
      ))}
      <Outcome value={result.failure} />
    </Story>
  );
}

const styles = StyleSheet.create({
  view: { width: 150, height: 50, flexDirection: 'row' },
  tile: { width: 100, height: 50, backgroundColor: '#1A6FE0' },
  late: { width: 50, height: 50 },
});
