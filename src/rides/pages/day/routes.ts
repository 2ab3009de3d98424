/*
 * Registers the day page as RideLog and declares the number parameters it takes.
 */
import { number, record } from '../../../base/shapes';
import { definePages } from '../../../ui/navigation';
import { DayPage } from './DayPage';

definePages(
  { RideLog: DayPage },
  { RideLog: record({ vid: number, sdt: number }, { edt: number, rid: number }) },
);
