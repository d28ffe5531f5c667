/** What the check of a printer answers. */
export enum PrinterStatus {
  CONNECT_SUCCESS = 10000,
  CONNECT_FAILED = -10000,
  CONNECT_DISSUPPORTED = -10001,
}

export enum PrinterErrorType {
  WORK_READYING = 2,
  WORK_REPORT_ERROR = 3,
  WORK_MISS_PAGER = 4,
  WORK_HIGH_TEMPERATURE = 5,
  WORK_OPEN_LID = 6,
  WORK_CUTTER_ERROR = 7,
  WORK_CUTTER_NORMAL = 8,
  CHECK_NO_BLACK_LABEL = 9,
  CHECK_NO_PRINTER = 505,
  VERSION_PRINTER_UPDATE_ERROR = 50,
}

export interface PrinterError {
  type: number;
  desc: string;
}

// Three texts hold a radical in place of the ordinary character, as other systems compare them. Written as escapes, it
// survives editors that "repair" it.
const texts: Readonly<Record<number, string | undefined>> = {
  [PrinterErrorType.WORK_READYING]: '打印机准备中',
  [PrinterErrorType.WORK_REPORT_ERROR]: '通讯异常',
  [PrinterErrorType.WORK_MISS_PAGER]: '缺纸',
  [PrinterErrorType.WORK_HIGH_TEMPERATURE]: '过热',
  [PrinterErrorType.WORK_OPEN_LID]: '开盖',
  [PrinterErrorType.WORK_CUTTER_ERROR]: '切\u2f11异常',
  [PrinterErrorType.WORK_CUTTER_NORMAL]: '切\u2f11恢复',
  [PrinterErrorType.CHECK_NO_BLACK_LABEL]: '未检测到\u2fca标',
  [PrinterErrorType.CHECK_NO_PRINTER]: '未检测到打印机',
  [PrinterErrorType.VERSION_PRINTER_UPDATE_ERROR]: '打印机固件升级失败',
};

export const errorCreateFactory = (type: number): PrinterError => ({ type, desc: texts[type] ?? '' });
