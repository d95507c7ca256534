import type { RemoteSettings } from '../../app/core/remoteSettings.ts';

export interface Section {
  title: string;
  text: string;
  facts?: [label: string, value: string][];
  links?: [label: string, url: string][];
}

interface Article {
  title: string;
  lead: string;
  sections: Section[];
}

/**
 * Grouped by path. Prices come from the settings, so that the pages and the app always show the same ones.
 */
export type Articles = Record<string, (settings: RemoteSettings) => Article>;
