import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';

import type { PullAreaProps } from './PullArea';
import { watchPullAndScroll } from './watchPullAndScroll';

const fill: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 };

export function PullArea({ distance, limit, enabled, onRelease, onScrollBegin, children }: PullAreaProps) {
  const area = useRef<HTMLDivElement>(null);
  const within = (pulled: number) => Math.min(limit, Math.max(0, pulled));
  const canPull = useEffectEvent(() => enabled);
  const pull = useEffectEvent((pulled: number) => distance.set(within(pulled)));
  const release = useEffectEvent((pulled: number) => onRelease(within(pulled)));
  const beginScroll = useEffectEvent(() => onScrollBegin?.());

  useEffect(() => watchPullAndScroll(area.current!, { canPull, pull, release, beginScroll }), []);

  return (
    <div ref={area} style={fill}>
      {children({})}
    </div>
  );
}
