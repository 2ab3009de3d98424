/*
 * Renders the marker selector, the vehicle picture and the list of vehicles over rows saved
 * through Vehicles, and checks what is shown and what is passed on. The vehicles are stored first,
 * since copyOf can only hand a component a row that is there already. Presses go by visible text.
 * The outcome is read from the checked radios, from the events that record catches, from the
 * key-value entries of the store, and from the mocked callbacks and dialog closings.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { VehicleMarkerChange } from '../base/bus';
import { ColorsList } from '../markers';
import { Realm, type Values } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { MC, record, startWithoutServers } from '../testing';
import { MarkerSelector, VehiclePicture, Vehicles } from '.';
import { keepLook } from './look/look';
import { SelectVehicle } from './picker/SelectVehicle';

beforeEach(startWithoutServers);
// Unmounts what a test has rendered, or the next one's screen queries would find elements of both.
afterEach(cleanup);

const press = (name: string | RegExp) => fireEvent.click(screen.getByText(name));
/**
 * The texts of the checked radios in page order. getAllByRole throws when none is checked, so a
 * test that expects none has to use queryAllByRole instead.
 */
const chosen = () =>
  screen.getAllByRole('radio', { checked: true }).map(({ textContent }) => textContent);
/**
 * A vehicle's own fields are spread last and win over the defaults: { idx: 9, typ: 5 } is stored
 * with type 5, { idx: 9 } with type 2.
 */
const store = (...vehicles: Partial<Values<'Bikes'>>[]) =>
  Vehicles.instance.saveVehicle(
    vehicles.map((vehicle) => ({ uid: 1, typ: 2, prod: 1, ...vehicle })),
  );
const copyOf = (idx: number) => Vehicles.instance.vehicles.toJSON().find((row) => row.idx === idx)!;

describe('the choice of a marker', () => {
  it.each([
    ['its own look', { icon: 3, iconColor: 4 }, ['SUV', 'Orange']],
    ['the first one of its type', {}, ['Sedan', 'White']],
    ['none of its type after that has changed', { icon: 7 }, ['White']],
  ])('begins with %s', (_case, look, expected) => {
    store({ idx: 9, ...look });
    render(<MarkerSelector selectedVeh={copyOf(9)} />);
    expect(chosen()).toEqual(expected);
  });

  it('begins anew for another vehicle', () => {
    store({ idx: 9, icon: 3, iconColor: 4 }, { idx: 10, icon: 1, iconColor: 2 });
    const { rerender } = render(<MarkerSelector selectedVeh={copyOf(9)} />);
    // The same mounted selector gets another vehicle here, so this fails if the choice made at
    // first outlives the change of the prop.
    rerender(<MarkerSelector selectedVeh={copyOf(10)} />);
    expect(chosen()).toEqual(['Sedan', 'Red']);
  });

  // What is stored for vehicle 9: the number of the icon, and the name of the colour, which is
  // undefined as long as none is kept.
  const kept = () => [
    Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SEL_VEH_ICON(9)),
    Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SEL_VEH_COLOR(9))?.nm,
  ];
  const changes = () => {
    const heard = record('UPDATE_MWC');
    // Emptying the record means that each call gives only the changes since the call before it.
    return () =>
      heard.splice(0).map(([, change]) => {
        const { icon, iconColor, idx } = change as VehicleMarkerChange;
        return [idx, icon, iconColor];
      });
  };

  it('is saved at once in a sheet', () => {
    store({ idx: 9 });
    const taken = changes();
    render(<MarkerSelector selectedVeh={copyOf(9)} />);
    press('Sedan');
    // Sedan is what this vehicle begins with, so pressing it is no change: nothing is sent and
    // nothing is kept.
    expect([taken(), kept()]).toEqual([[], [null, undefined]]);
    press('My photo');
    press('Red');
    // The second press on Red repeats the choice and must add nothing. Two changes remain: icon 11
    // with the first colour still in place, then icon 11 with colour 2.
    press('Red');
    expect(taken()).toEqual([
      [9, 11, 1],
      [9, 11, 2],
    ]);
    expect(kept()).toEqual([11, 'Red']);
  });

  it('waits for the button in the profile', () => {
    store({ idx: 9 });
    const taken = changes();
    const onIconSave = vi.fn();
    render(<MarkerSelector profile selectedVeh={copyOf(9)} onIconSave={onIconSave} />);
    expect(screen.queryByText('Save changes')).toBeNull();
    press('SUV');
    // This leads back to the look it began with, yet the button stays and the save below goes
    // through with icon 1 and colour 1.
    press('Sedan');
    expect(taken()).toEqual([]);
    press('Save changes');
    expect([taken(), kept()]).toEqual([[[9, 1, 1]], [1, 'White']]);
    expect(onIconSave.mock.calls).toEqual([[1, expect.objectContaining({ nm: 'White' })]]);
    expect(screen.queryByText('Save changes')).toBeNull();
  });
});

it('a picture shows also how fast the vehicle is, and follows the choice of its look', () => {
  store({ idx: 9, typ: 5 }, { idx: 10, icon: 1, iconColor: 2 });
  const { container, rerender } = render(
    <VehiclePicture vehicle={copyOf(9)} state={{ spd: 30, mainPower: true }} />,
  );
  expect(container.querySelector('[fill="#FFBE00"]')).not.toBeNull();
  rerender(<VehiclePicture vehicle={copyOf(10)} />);
  // Colour numbers begin at 1 and the list at 0, so iconColor 2 is expected in the fill of the
  // second entry.
  const [white, red] = ColorsList.map(({ primary }) => `[fill="${primary}"]`);
  expect(container.querySelector(red!)).not.toBeNull();
  // Nothing is rendered again by hand, so the picture has to notice the new look by itself.
  // Without act, the queries below could run before it is redrawn.
  act(() => keepLook(10, 1, ColorsList[0]));
  expect([container.querySelector(red!), container.querySelector(white!)]).toEqual([
    null,
    expect.anything(),
  ]);
});

describe('the list of vehicles to choose from', () => {
  beforeEach(() =>
    store(
      { idx: 7, reg: 'RJ 7', did: 70 },
      { idx: 9, reg: 'RJ 9', icon: 11 },
      { idx: 10, typ: 7, mo: 'Nahargarh 21' },
    ),
  );

  it('changes the whole application over to another vehicle', () => {
    const heard = record('BIKE_SELECTED');
    render(<SelectVehicle modalKey="opener" />);
    // Three vehicles are stored, but only two of them are offered.
    expect(screen.getAllByRole('radio')).toHaveLength(2);
    press(/RJ 7/);
    expect([heard, MC.close.mock.calls]).toEqual([[], []]);
    press(/RJ 9/);
    expect(heard).toMatchObject([['BIKE_SELECTED', { idx: 9 }]]);
    // The order counts: the list closes its own popup first, then the dialog whose key it was
    // given.
    expect(MC.close.mock.calls).toEqual([['vehPopupKey'], ['opener']]);
  });

  it('hands the vehicle to whoever asks for one', () => {
    const heard = record('BIKE_SELECTED');
    const onSelect = vi.fn();
    render(<SelectVehicle filtered selected={9} onSelect={onSelect} />);
    // Vehicle 9 is passed as the selected one but is filtered out of the list, so no radio is
    // checked.
    expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
    expect(screen.queryByText(/RJ 9/)).toBeNull();
    press(/RJ 7/);
    expect(onSelect.mock.calls).toMatchObject([[{ idx: 7 }]]);
    expect([heard, MC.close.mock.calls]).toEqual([[], [['vehPopupKey']]]);
  });
});
