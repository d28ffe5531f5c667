export interface FilmProps {
  /** Where the film lies. It begins at once. */
  uri: string;
}
