import type * as Phones from './Reachable';

const style = { display: 'contents' };

export const Reachable: typeof Phones.Reachable = ({ when, children }) => (
  <div inert={!when} style={style}>
    {children}
  </div>
);
