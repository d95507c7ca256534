// Vitest calls `setup` once before all flows.
export { prepareChromium as setup } from './chromium.ts';
