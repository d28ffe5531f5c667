export interface EmployeeFormParams {
  tag: 'add' | 'edit';
  employeeInfo: {
    /** 0 for a new employee. */
    id: number;
    name: string;
    phone: string;
    /** The ids of the roles that the employee has. */
    roles?: readonly number[];
  };
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ModifyEmployeeFormPage: EmployeeFormParams;
  }
}
