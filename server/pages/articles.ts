import type { RemoteSettings } from '../../app/core/remoteSettings.ts';

export interface Section {
  title: string;
  text: string;
  facts?: [label: string, value: string][];
  links?: [label: string, address: string][];
}

interface Article {
  title: string;
  lead: string;
  sections: Section[];
}

/** By path. Numbers come from the settings, so that a page never names another price than the app charges. */
export type Articles = Record<string, (settings: RemoteSettings) => Article>;
