/** What the edit pages are made of. For screens only: inside the kit, import the single modules. */
export { AutoListView } from '../listView/AutoListView';
export { Divide } from '../tabbar/Divide';
export { AutoNameSectionListView } from './AutoNameSectionListView';
export { DatePicker } from './datePicker/DatePicker';
export { Form } from './Form';
export { FormCollection } from './FormCollection';
export { FormRadio } from './FormRadio';
export { Intro } from './Intro';
