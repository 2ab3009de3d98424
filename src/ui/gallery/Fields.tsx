/*
 * Draws the kit's text fields, selects and pickers with sample content. Two pieces of state serve
 * the fields that react to typing; the others get fixed props, and several have empty handlers, so
 * what is entered there goes nowhere in this component. The same picker appears with a short list
 * and a very long one, which lets both be compared on one page.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { FloatingLabelSelect, ISDPicker, PickerComponent } from '../choosers';
import {
  FloatingLabel,
  FloatingLabelText,
  FloatingLabelWithError,
  InputWithIcon,
  MobileInput,
  OdometerFields,
  PrimaryTextInput,
  SelectCityBtn,
} from '../kit';
import { FloatingLabelDate } from '../pickers';

/** As many as the longest lists of the application have. */
const PLACES = Array.from({ length: 5000 }, (_, i) => ({ idx: i + 1, nm: `Place ${i + 1}` }));

/**
 * Rows have the same shape as those of `PLACES`, since both lists go to `PickerComponent` with
 * `nm` as the label.
 */
const VEHICLES = [
  { idx: 1, nm: 'Kesar LX' },
  { idx: 2, nm: 'Neelam 5' },
  { idx: 3, nm: 'Moti 110' },
];

/** What is filled in. */
export function Fields() {
  // "Full name" and "Registration" both read and set this, so typing in one also changes the
  // other.
  const [name, setName] = useState('Asha Sharma');
  // True at first, so that the email field starts out in its error state. The first change of its
  // text sets this to false, whatever was typed, and nothing here sets it back until the component
  // is mounted anew.
  const [error, setError] = useState(true);
  return (
    <>
      <MobileInput maxLength={10} onEndEditing={() => {}} />
      <PrimaryTextInput labelName="Full name" value={name} onChangeText={setName} />
      <PrimaryTextInput
        labelName="Email"
        placeholder="name@example.com"
        error={error}
        errorText="That is not an email address"
        onChangeText={() => setError(false)}
      />
      <InputWithIcon labelName="Password" inputType="password" onChange={() => {}} />
      <View style={{ height: 44 }}>
        <FloatingLabelText title="Registration" required value={name} onChangeText={setName} />
      </View>
      <View style={{ height: 44 }}>
        <FloatingLabelText title="Amount" prefix="₹" keyboardType="number-pad" />
      </View>
      <View style={{ height: 44 }}>
        <FloatingLabelSelect
          title="Remind me"
          options={[
            { text: 'A week before' },
            { text: 'A day before' },
            { text: 'On the first day of the month in which it ends, and the day before' },
          ]}
        />
      </View>
      <View style={{ height: 44 }}>
        <FloatingLabelDate title="Date of birth" />
      </View>
      <FloatingLabel placeholder="For example O+">Blood group</FloatingLabel>
      <View style={{ height: 90 }}>
        <FloatingLabelWithError ErrMsg="Please add a number" showIcon>
          Policy number
        </FloatingLabelWithError>
      </View>
      <PickerComponent
        labelText="Vehicle"
        title="Choose a vehicle"
        placeholder="Choose a vehicle"
        rowData={VEHICLES}
        itemLabel="nm"
        onValueChange={() => {}}
      />
      <PickerComponent
        labelText="Place"
        title="Choose a place"
        placeholder="Choose a place"
        rowData={PLACES}
        itemLabel="nm"
        onValueChange={() => {}}
      />
      <ISDPicker labelText="Country" onValueChange={() => {}} />
      <SelectCityBtn cityDetails={{ nm: 'Jaipur' }} onPress={() => {}} />
      <OdometerFields code="012345" />
    </>
  );
}
