export { SwitchImage, type SwitchImageProps } from './SwitchImage';
