export const BatchSaleStatusType = { all: 0, onSale: 5, sellOut: 7, settlement: 11 } as const;
