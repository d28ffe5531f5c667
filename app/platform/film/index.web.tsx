import type { FilmProps } from './types';

const fill = { width: '100%', height: '100%' } as const;

/** A film with the browser's own controls, as large as its parent. */
export const Film = ({ uri }: FilmProps) => (
  // biome-ignore lint/a11y/useMediaCaption: the backend has none
  <video src={uri} controls autoPlay playsInline style={fill} />
);
