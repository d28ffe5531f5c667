interface Announcement {
  title: string;
  /** Text of the one button. A browser writes its own. */
  button: string;
  onPress: () => void;
}

/** The system's own dialog, with nothing but a text or with a title and a button that does something. */
export type SystemAlert = (text: string, announcement?: Announcement) => void;
