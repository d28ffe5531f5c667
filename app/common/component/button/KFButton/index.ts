export { KFButton } from './KFButton';
