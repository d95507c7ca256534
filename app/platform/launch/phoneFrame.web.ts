import type * as Phones from './phoneFrame';

const MAX_PHONE_WIDTH = 600;

export const frameIfWide: typeof Phones.frameIfWide = () => {
  if (window.parent !== window || window.innerWidth <= MAX_PHONE_WIDTH) return false;
  const frame = document.createElement('iframe');
  frame.title = document.title;
  frame.src = location.href;
  frame.onload = () => {
    const page = frame.contentDocument!;
    const showTitle = () => void (document.title = page.title);
    new MutationObserver(showTitle).observe(page.head, { subtree: true, childList: true });
    showTitle();
  };
  // The frame has opened the link. If it stayed in the address bar, a reload would open it again.
  history.replaceState(null, '', '/');
  document.body.className = 'framed';
  document.body.replaceChildren(frame);
  return true;
};
