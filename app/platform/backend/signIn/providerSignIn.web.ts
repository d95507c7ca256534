import type { ProviderAnswer } from '../protocol';
import { providerPage } from './providerPage';
import type * as Phones from './providerSignIn';

const sheetStyle = `margin: auto 0 0; width: 100%; max-width: none; height: min(88%, 640px); max-height: none;
  padding: 0; border: 0; border-radius: 20px 20px 0 0; overflow: hidden; outline: 0; background: transparent;
  box-shadow: 0 0 0 100vmax rgb(0 0 0 / 60%)`;

export const providerSignIn: typeof Phones.providerSignIn = {
  supportsApple: true,

  async prepare() {},

  // Opens a sheet inside the page. A pop-up could be blocked and would lie outside the phone-sized frame.
  async askForTicket(provider) {
    const page = await providerPage(provider);
    return new Promise((resolve) => {
      const sheet = document.createElement('dialog');
      const frame = sheet.appendChild(document.createElement('iframe'));
      let ticket: string | undefined;

      function takeTicket({ source, data }: MessageEvent<ProviderAnswer | undefined>) {
        if (source !== frame.contentWindow || data?.type !== 'provider-answer') return;
        ticket = data.ticket;
        sheet.close();
      }

      sheet.tabIndex = -1;
      sheet.style.cssText = sheetStyle;
      frame.style.cssText = 'display: block; width: 100%; height: 100%; border: 0';
      frame.title = provider;
      frame.src = page;
      window.addEventListener('message', takeTicket);
      // The iframe fills the sheet, so only a tap outside the sheet arrives here.
      sheet.addEventListener('click', () => sheet.close());
      sheet.addEventListener('close', () => {
        window.removeEventListener('message', takeTicket);
        sheet.remove();
        resolve(ticket);
      });
      document.body.appendChild(sheet).showModal();
      // Otherwise the iframe would have the focus and swallow the Escape key.
      sheet.focus();
    });
  },
};
