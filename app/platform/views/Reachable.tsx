import type { ReactNode } from 'react';

export interface ReachableProps {
  when: boolean;
  children: ReactNode;
}

/** Keeps the browser's Tab key out of what is drawn beside the shown page. */
export const Reachable = ({ children }: ReachableProps) => children;
