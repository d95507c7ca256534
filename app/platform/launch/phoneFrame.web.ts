import type { PhoneFrame } from './phoneFrame';

const widestPhone = 600;

export const phoneFrame: PhoneFrame = {
  showIfWide() {
    if (window.parent !== window || window.innerWidth <= widestPhone) return false;
    const frame = document.createElement('iframe');
    frame.title = document.title;
    frame.src = location.href;
    // The frame has the link now; left in the address bar, a reload would open it again.
    history.replaceState(null, '', '/');
    document.body.className = 'framed';
    document.body.replaceChildren(frame);
    return true;
  },
};
