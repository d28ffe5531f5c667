import { useContext } from 'react';
import { OpenPageContext } from './OpenPage';

/**
 * The name of what only the parts of one page tell each other: an event, or the channel between number fields and their
 * keyboard. Pages of a kind may lie on each other, as after a tap on a notification. By its plain name, what is typed for
 * one customer would change what the page below holds for another one.
 */
export const useOwnName = <Name extends string>(name: Name): `${Name}${string}` =>
  `${name}${useContext(OpenPageContext).mark}`;
