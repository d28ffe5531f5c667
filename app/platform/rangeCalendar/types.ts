/** What a calendar offers, and how it answers. */
export interface CalendarRequest {
  /** Follows the name of the event that answers. */
  eventName: string;
  /** The range on show when it opens, from the first moment to the last one; in milliseconds. */
  range?: { start: number; end: number };
  /** The latest day on offer. */
  maxDate?: number;
  /** How many months after this one are on offer. */
  maxMonth?: number;
  /** How many months back days are on offer; 0 for all. */
  limitMonth: number;
  /** How many days a range may have; 0 for any number. */
  maxLength: number;
}

/** The first and the last chosen day: any moment of each, in milliseconds. */
export type ChosenDays = readonly [first: number, last: number];

declare module '../deviceEvents' {
  interface DeviceEvents {
    /** The `ChosenDays` as JSON text. */
    [datepicker: `datepicker${string}`]: unknown;
  }
}

/**
 * A calendar on which the user chooses a range of days. It answers through `onChosen` where the platform remembers who
 * has asked; elsewhere the event "datepicker" + `eventName` brings the `ChosenDays` as JSON text.
 */
export interface RangeCalendar {
  open(request: CalendarRequest, onChosen: (days: ChosenDays) => void): void;
  /** Draws the calendar where the platform has none: the screen that asks for dates brings it along. */
  draw?: (request: CalendarRequest) => void;
}
