import { useEffect } from 'react';
import { CL } from '../../base/services';
import { type Routes, useNavigation } from '../../ui/navigation';
import type { Flavour } from '../range/flavours';
import { CUSTOM } from '../range/ranges';
import { Stats } from '../Stats';

type Bar = { fromTs: number; toTs: number };
/** Where the user has pressed: at a bar of the graph, or in the list below it. */
type Place = 'tooltip' | 'list';

/**
 * Leads from a bar to what lies behind it: a ride opens its day, anything else the same page for that
 * span. The way back restores the range from which the user went deeper.
 */
export function useDrillDown<Page extends 'DetailedStats' | 'RideScore'>(
  page: Page,
  params: Routes[Page],
  /** Names the page in analytics. */
  logKey: string,
) {
  const { navigate, push, addListener } = useNavigation();
  useEffect(
    () =>
      addListener('beforeRemove', () => void setTimeout(() => Stats.instance?.popSelectedRange())),
    [addListener],
  );

  return (vid: number, flavour: Flavour, { fromTs, toTs }: Bar, place: Place): void => {
    const { stat_tooltip_tap_, stat_list_item_tap_ } = CL.analyticsEvents.button_click;
    CL.logCustom((place === 'tooltip' ? stat_tooltip_tap_ : stat_list_item_tap_) + logKey);
    if (flavour === 'ride') {
      navigate('RideLog', { vid, sdt: fromTs / 1000, edt: toTs / 1000 });
      return;
    }
    Stats.instance.customRange = { frTs: fromTs, toTs };
    Stats.instance.updateSelectedRange(CUSTOM.group, CUSTOM.range, true);
    (push as (page: string, params: unknown) => void)(page, params);
  };
}
