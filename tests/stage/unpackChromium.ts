import { findChromium } from './chromium.ts';

/** Runs once before all flows: side by side they would start a browser that is still being unpacked. */
export async function setup(): Promise<void> {
  await findChromium();
}
