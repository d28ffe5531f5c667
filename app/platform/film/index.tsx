/*
 * Shows a film by handing a small HTML page with a video element to a WebView, which brings the
 * controls along.
 */
import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import type { FilmProps } from './types';

const marks: Record<string, string> = { '&': '&amp;', '"': '&quot;', '<': '&lt;', '>': '&gt;' };
/**
 * The address stands inside a quoted attribute: a bare quotation mark would end it early, and
 * "a&b" has to be written as "a&amp;b".
 */
const quote = (text: string) => text.replace(/[&"<>]/g, (mark) => marks[mark]);

const page = (uri: string) =>
  `<meta name="viewport" content="width=device-width">
  <body style="margin:0;background:#000">
  <video src="${quote(uri)}" controls autoplay playsinline style="width:100vw;height:100vh"></video>`;

/** A film with the system's own controls, as large as its parent. */
export const Film = ({ uri }: FilmProps) => (
  <WebView
    source={{ html: page(uri) }}
    javaScriptEnabled={false}
    allowsInlineMediaPlayback
    allowsFullscreenVideo
    mediaPlaybackRequiresUserAction={false}
    scrollEnabled={false}
    style={styles.film}
  />
);

const styles = StyleSheet.create({ film: { flex: 1, backgroundColor: 'black' } });
