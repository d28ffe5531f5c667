/** Income has the attribute "1", expenses "2"; so have fees that raise what is owed to a supplier, or lower it. */
export const demoFeeItems = [
  {
    dictTypeCode: 'agentPayDict',
    attribute: '2',
    names: ['餐费', '房租', '水电费', '搬运费', '加油费', '其他'],
  },
  { dictTypeCode: 'agentPayDict', attribute: '1', names: ['卖纸箱', '场地费', '其他'] },
  { dictTypeCode: 'accountsAct', attribute: '1', names: ['运费', '装车费', '过磅费', '包装费', '其他'] },
  { dictTypeCode: 'accountsAct', attribute: '2', names: ['卸车费', '仓储费', '损耗', '其他'] },
];
