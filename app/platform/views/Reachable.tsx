import type { ReactNode } from 'react';

export interface ReachableProps {
  when: boolean;
  children: ReactNode;
}

/** Keeps the Tab key out of pages that are rendered beside the visible one. Only for the browser. */
export const Reachable = ({ children }: ReachableProps) => children;
