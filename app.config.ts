import type { ConfigContext } from 'expo/config';

const { KOVIRA_UPDATES_URL: url, KOVIRA_UPDATES_CERTIFICATE: codeSigningCertificate } = process.env;

/** Adds the operator's update service, and the certificate for its signed bundles, to app.json. */
export default function withUpdateService({ config }: ConfigContext) {
  if (!url) return config;
  if (!codeSigningCertificate) throw new Error('Updates must be signed: set KOVIRA_UPDATES_CERTIFICATE too.');
  const codeSigningMetadata = { keyid: 'main', alg: 'rsa-v1_5-sha256' };
  const updates = { ...config.updates, url, codeSigningCertificate, codeSigningMetadata };
  // The running app can't read `codeSigningCertificate`, so `extra` tells it that updates are signed.
  return { ...config, updates, extra: { ...config.extra, signedUpdates: true } };
}
