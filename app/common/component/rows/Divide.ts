export { HairlineDivide as Divide } from './HairlineDivide';
