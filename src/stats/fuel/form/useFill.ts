import { useRef, useState } from 'react';
import { getDayEndTS, getDayStartTS } from '../../../base/time/boundaries';
import type { Routes } from '../../../ui/navigation';
import { DatePickerModal } from '../../../ui/pickers';
import { type FuelForm, fillMoment } from '../entries';
import { readingBefore } from '../figures';
import { readingAt } from './proposal';

/** What the user has entered so far. */
interface Fields {
  /** Some moment of the day, in epoch ms, and the time of that day. */
  refuelingDate: number;
  timeObj: FuelForm['timeObj'];
  cost: string;
  price: string;
  odometer: string;
  tfull: boolean;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
const timeOf = (date: Date) => {
  return { hour: twoDigits(date.getHours()), minute: twoDigits(date.getMinutes()) };
};
/** All of a moment, so that fill-ups within a minute keep their order. */
const momentOf = (date: Date) => {
  return { ...timeOf(date), second: twoDigits(date.getSeconds()) };
};
const textOf = (value: number | null | undefined) => (value ? String(value) : '');
const wholeKm = (km: number | null | undefined) => (km ?? 0).toFixed(0);
/** Nothing but digits and points, so that the user sees what is taken. */
const figuresIn = (text: string) => text.replace(/[^\d.]/g, '');

function firstFields(vid: number, opened: Routes['AddOrEditFuelLog']): Fields {
  const reading = () => readingBefore(vid)?.km;
  if (opened.action === 'add') {
    return {
      refuelingDate: getDayStartTS(),
      timeObj: momentOf(new Date()),
      cost: '',
      price: '',
      odometer: wholeKm(opened.latestOdo || reading()),
      tfull: false,
    };
  }
  const { fdt, fcost, frate, odo, tfull } = opened;
  return {
    refuelingDate: fdt,
    timeObj: momentOf(new Date(fdt)),
    cost: textOf(fcost),
    price: textOf(frate),
    odometer: wholeKm(odo || reading()),
    tfull,
  };
}

/** A fill-up while the user enters it. The odometer's reading is proposed until there is one. */
export function useFill(vid: number, opened: Routes['AddOrEditFuelLog']) {
  const [fields, setFields] = useState(() => firstFields(vid, opened));
  const isTyped = useRef(opened.action === 'edit' && !!opened.odo);
  const proposal = useRef(0);
  const change = (some: Partial<Fields>) => setFields((known) => ({ ...known, ...some }));

  const propose = async (moment: number) => {
    proposal.current += 1;
    const own = proposal.current;
    const km = isTyped.current ? undefined : await readingAt(vid, moment);
    const isLate = own !== proposal.current || isTyped.current;
    if (km !== undefined && !isLate) change({ odometer: wholeKm(km) });
  };
  const pick = (type: 'date' | 'time') => {
    const picker = new DatePickerModal({
      type,
      initialDate: new Date(fillMoment(fields)),
      maxDate: type === 'date' ? new Date(getDayEndTS()) : undefined,
      handleDatePicked(picked) {
        const { refuelingDate, timeObj } = fields;
        const next =
          type === 'date'
            ? { refuelingDate: picked.getTime(), timeObj }
            : { refuelingDate, timeObj: timeOf(picked) };
        change(next);
        propose(fillMoment(next));
        picker.closeDateTimePickerModal();
      },
    });
    picker.openDateTimePickerModal();
  };

  const { refuelingDate, timeObj, cost, price, odometer, tfull } = fields;
  const own = opened.action === 'edit' ? { idx: opened.idx, offlineId: opened.offlineId } : {};
  const form: FuelForm = {
    ...own,
    vid,
    fcost: Number.parseFloat(cost),
    frate: Number.parseFloat(price),
    odo: Number.parseFloat(odometer),
    refuelingDate,
    timeObj,
    tfull,
  };
  return {
    ...{ cost, price, odometer, tfull, form },
    moment: fillMoment(fields),
    pick,
    setCost: (text: string) => change({ cost: figuresIn(text) }),
    setPrice: (text: string) => change({ price: figuresIn(text) }),
    setOdometer(text: string) {
      isTyped.current = true;
      change({ odometer: figuresIn(text) });
    },
    setFull: (isFull: boolean) => change({ tfull: isFull }),
  };
}
