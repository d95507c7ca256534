import { WebView } from 'react-native-webview';

export interface WebPageProps {
  uri: string;
  /** The label for screen readers. */
  title: string;
  /** The page's `prefers-color-scheme` in the browser. On phones the page gets the system's. */
  colorScheme?: 'light' | 'dark';
}

/** A web page that fills its parent. It is transparent until it is loaded. */
export function WebPage({ uri, title }: WebPageProps) {
  return <WebView source={{ uri }} accessibilityLabel={title} style={{ backgroundColor: 'transparent' }} />;
}
