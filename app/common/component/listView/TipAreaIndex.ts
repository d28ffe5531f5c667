export { TipArea as default } from './TipArea';
