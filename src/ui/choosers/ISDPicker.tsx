import { useState } from 'react';
import type { Country } from '../../store/constants';
import { getCountriesWithDualAuth } from '../../store/constants/callingCodes';
import { getLabel } from '../../store/labels';
import { useTheme } from '../theme';
import { PickerComponent, type PickerProps } from './PickerComponent';

type OwnProps = 'rowData' | 'itemLabel' | 'title' | 'placeholder' | 'selectedItem' | 'displayKey';

interface ISDPickerProps extends Omit<PickerProps<Country>, OwnProps> {
  /** The current country, or what is known of it. */
  isdObj?: Country | null;
}

/** The calling code of a mobile number, from the countries whose numbers can be verified. */
export function ISDPicker({ isdObj, ...field }: ISDPickerProps) {
  const { theme } = useTheme();
  const [countries] = useState(getCountriesWithDualAuth);
  return (
    <PickerComponent
      iconColor={theme.TextSecondary}
      {...field}
      title={getLabel('SELECT_COUNTRY_ISD')}
      rowData={countries}
      extraItemLabel="flag"
      itemLabel="isdNm"
      displayKey="isd"
      placeholder={isdObj?.isd || getLabel('ISD_LABEL')}
      selectedItem={isdObj ?? null}
    />
  );
}
