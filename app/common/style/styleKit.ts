import { StyleSheet } from 'react-native';
import { bs } from './bs';
import { color } from './color';
import { cs } from './cs';
import { f } from './f';
import { sz } from './sz';

/** Everything a screen needs for its look, in one record. */
export const styleKit = { bs, color, sz, cs, f, StyleSheet };
