/*
 * Makes one truck from its place in the list, which settles its id, supplier, number and plate,
 * and has each truck arrive an hour before the one at the place ahead.
 */
import { firstLetters } from '../common/firstLetters';
import type { Batch } from '../records';
import type { Stall } from './people';
import { spread } from './spread';
import { supplierOfBatch } from './suppliers';

/**
 * Far above the category ids, which count up from 11.
 */
const FIRST_BATCH = 5001;
const HOUR = 3_600_000;

/** The truck at a place of the batch list. */
export function createBatch(stall: Stall, position: number, now: number, closed: boolean): Batch {
  const { personId, name, saleType } = supplierOfBatch(stall, position);
  const id = FIRST_BATCH + position;
  return {
    id,
    uuid: `${stall.id}-${id}`,
    supplierId: personId,
    supplierName: name,
    supplierNameFirstSpell: firstLetters(name),
    carNo: 3 + position,
    plateNumber: `鲁V${spread(position, 10_000, 89_999)}`,
    saleType,
    createTime: now - position * HOUR,
    orderNumberType: 0,
    orderNumber: 0,
    closed,
  };
}
