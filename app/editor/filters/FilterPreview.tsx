/*
 * Draws the picture live with the session's current filter, and lays a spinner and the filter's
 * settings over it when needed. A changed setting goes to `session.configure`, which replaces
 * `session.look`, and the observer then renders with the new steps. The measured size serves both
 * the canvas and the settings, and no canvas is mounted while the width is 0.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useMemo, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { radius, space } from '../../core/theme/metrics';
import { DrawingCanvas } from '../../platform/drawing/DrawingCanvas';
import { Spinner } from '../../platform/views/Spinner';
import { FilteredPicture, PREVIEW_SIDE } from './FilteredPicture';
import type { FilterSession } from './FilterSession';
import { FilterSettings } from './FilterSettings';
import { useParentSize } from './useParentSize';

interface Props {
  session: FilterSession;
  loading: boolean;
  showSettings: boolean;
}

export const FilterPreview = observer(function FilterPreview({ session, loading, showSettings }: Props) {
  const { source, filter, configuration } = session.look;
  const { onLayout, width, height } = useParentSize();
  // The eyedropper in the settings reads this view. It holds only the canvas, so the spinner and
  // the controls stay outside it.
  const view = useRef<ComponentRef<typeof View>>(null);
  // Rebuilt only for a new look or size, compared by identity. A render for `loading` or `busy`
  // alone keeps the scene and doesn't compute the steps again.
  const scene = useMemo(
    () => (
      <FilteredPicture
        steps={filter.steps(configuration)}
        longestSide={PREVIEW_SIDE}
        {...{ source, width, height }}
      />
    ),
    [source, filter, configuration, width, height],
  );

  return (
    <View style={[styles.area, { height: 0.6 * useWindowDimensions().height }]} onLayout={onLayout}>
      <View ref={view} testID="filter-preview" collapsable={false} style={StyleSheet.absoluteFill}>
        {width > 0 && <DrawingCanvas style={{ width, height }}>{scene}</DrawingCanvas>}
      </View>
      {(loading || session.busy) && (
        <View style={styles.busy}>
          <Spinner color="white" size="large" />
        </View>
      )}
      {showSettings && (
        <FilterSettings
          filter={filter}
          preview={view}
          area={{ width, height }}
          onChange={(changed) => session.configure(changed)}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  area: {
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    marginBottom: 'auto',
  },
  busy: { padding: space(3), borderRadius: radius.small, backgroundColor: '#00000080' },
});
