import type { ConfigContext } from 'expo/config';

const { KOVIRA_UPDATES_URL: url, KOVIRA_UPDATES_CERTIFICATE: codeSigningCertificate } = process.env;

/** Adds to app.json what belongs to the operator: his update service, and the certificate its bundles are signed for. */
export default function withUpdateService({ config }: ConfigContext) {
  if (!url) return config;
  if (!codeSigningCertificate) throw new Error('Updates must be signed: set KOVIRA_UPDATES_CERTIFICATE too.');
  const codeSigningMetadata = { keyid: 'main', alg: 'rsa-v1_5-sha256' };
  const updates = { ...config.updates, url, codeSigningCertificate, codeSigningMetadata };
  // The running app isn't shown the certificate's entry, so it is told apart.
  return { ...config, updates, extra: { ...config.extra, signedUpdates: true } };
}
