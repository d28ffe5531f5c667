export { checkNameWordRegularSpecialChat } from './checkNameWordRegularSpecialChat';
export {
  type FormValidateCheckModel,
  type FormValidateModel,
  InitialFormValidateCheckModel,
  InitialFormValidateModel,
} from './models';
export { checkFactory, validateFactory } from './validateFactory';
