import type { WebPageProps } from './WebPage';

const style = { flex: 1, width: '100%', minHeight: 0, border: 0 } as const;

export function WebPage({ uri, title, colorScheme }: WebPageProps) {
  // Without the sandbox, the page could access the app's window and the stored session.
  const sandbox = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';
  return <iframe src={uri} title={title} sandbox={sandbox} style={{ ...style, colorScheme }} />;
}
