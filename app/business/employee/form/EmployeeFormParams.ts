/**
 * Types the form's route; only an edit carries an id.
 */
export type EmployeeFormParams = { tag: 'add' } | { tag: 'edit'; id: number };

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ModifyEmployeeFormPage: EmployeeFormParams;
  }
}
