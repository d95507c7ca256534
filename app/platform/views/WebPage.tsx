import { WebView } from 'react-native-webview';

export interface WebPageProps {
  uri: string;
  /** What screen readers call it. */
  title: string;
  /** What the page is told that the user prefers. On phones it asks the system. */
  colorScheme?: 'light' | 'dark';
}

/** A web page that fills its room. Until it is loaded, what lies behind shows through. */
export function WebPage({ uri, title }: WebPageProps) {
  return <WebView source={{ uri }} accessibilityLabel={title} style={{ backgroundColor: 'transparent' }} />;
}
