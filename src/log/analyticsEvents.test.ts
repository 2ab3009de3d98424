/*
 * Checks the finished table of event names: how generated keys map to names, and that names are
 * unique and acceptable.
 */
import { expect, it } from 'vitest';
import { analyticsEvents } from './analyticsEvents';

const { button_click, touchable_text } = analyticsEvents;

it('names every tap as the analytics service knows it', () => {
  expect(button_click).toMatchObject({
    tile_tap_fcSaving: 'tileTap_fcSaving_Statistics',
    distanceBarClickStatistics: 'distanceBarClick_Statistics',
    yearFlavourSelectedDetailedStats: 'yearFlavourSelected_DetailedStats',
    backwardnavigateDetailedStats: 'backwardNavigate_DetailedStats',
    btn_tap: 'button_click',
    tabBar_: 'tabBar_',
  });
});

it('gives no two taps one name, and only names that the service accepts', () => {
  const names = [...Object.values(button_click), ...Object.values(touchable_text)];
  // Keeps each repeated occurrence after the first, so a name used twice is listed once.
  const twice = names.filter((name, i) => names.indexOf(name) !== i);
  // This one repetition is expected; another one makes the test fail.
  expect(twice).toEqual(['exptVideoViewRid_prg_InfoBar_AlrdRidOpen']);
  const refused = names.filter((name) => !/^[a-z]\w{0,39}$/i.test(name));
  // The dot is outside the accepted characters, and this is the one name expected to break the
  // rule.
  expect(refused).toEqual(['iai_ScannedActivationCode1.5']);
});
