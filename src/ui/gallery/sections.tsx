import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { EVENT_TYPES } from '../../app/bus';
import { EE, MC, waitingOverlay } from '../../app/services';
import { alertDialog, showDialog, showRadioDialog } from '../dialogs';
import {
  Accordion,
  ActionSlider,
  AuthBanner,
  BlurCard,
  Button,
  Checkbox,
  CustomCheckbox,
  DashedLine,
  DynamicLabel,
  FAB,
  FloatingLabel,
  FloatingLabelDate,
  FloatingLabelSelect,
  FloatingLabelText,
  FloatingLabelWithError,
  GradientText,
  getBrindorLabel,
  getDPAlternate,
  Icon,
  InputWithIcon,
  ISDPicker,
  LabelledCheckbox,
  Loader,
  MobileInput,
  ModalHeader,
  NotifFilterButton,
  OdometerFields,
  PickerComponent,
  PrimaryTextInput,
  ProductLabel,
  ProgressBar,
  RadioButton,
  RadioGroup,
  SelectCityBtn,
  SelectDropDown,
  type Side,
  SimpleList,
  StarRating,
  StatLabel,
  Text,
  TextButton,
  TimePicker,
  TouchableScale,
  VelmarButton,
} from '../kit';
import { showModalDropdown } from '../menu';
import * as pictures from '../pictures';
import { Typography, useTheme } from '../theme';

const row = { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 16 } as const;

const DURATIONS = [
  { value: 1, title: '2 hours' },
  { value: 2, title: '4 hours', desc: 'Until this evening' },
  { value: 3, title: 'Until stopped', desc: 'You end it yourself', icon: 'infinity' },
];

/** As many as the longest lists of the application have. */
const PLACES = Array.from({ length: 5000 }, (_, i) => ({ idx: i + 1, nm: `Place ${i + 1}` }));

const VEHICLES = [
  { idx: 1, nm: 'Royal Enfield Classic 350' },
  { idx: 2, nm: 'Maruti Suzuki Swift' },
  { idx: 3, nm: 'Honda Activa' },
];

function Choices() {
  const { theme } = useTheme();
  const [ticked, setTicked] = useState(true);
  const [isOpen, setOpen] = useState(false);
  const [range, setRange] = useState('week');
  const [side, setSide] = useState<Side>('left');
  const flip = () => setTicked(!ticked);
  return (
    <>
      <View style={row}>
        <Checkbox accessibilityLabel="Glyph" value={ticked} onChange={flip} />
        <Checkbox accessibilityLabel="Box" newIcon value={ticked} onChange={flip} />
        <Checkbox accessibilityLabel="Disabled" newIcon disabled value={false} />
        <CustomCheckbox accessibilityLabel="Own state" childA={<Text>Fuel </Text>} />
      </View>
      <LabelledCheckbox textB="Tell me when the engine starts" checked />
      <RadioGroup options={DURATIONS} selectedValue={1} onSelect={() => {}} />
      <View accessibilityRole="radiogroup">
        <RadioButton options={DURATIONS} selectedValue={2} onSelect={() => {}} enableSeparator />
      </View>
      <SelectDropDown
        options={['day', 'week', 'month'].map((value) => ({ value, label: `By ${value}` }))}
        value={range}
        onChange={setRange}
        isListOpen={isOpen}
        setIsListOpen={setOpen}
      />
      <ActionSlider
        accessibilityLabel="Engine lock"
        position={side}
        onSetPosition={setSide}
        style={{ height: 52, borderRadius: 26, backgroundColor: theme.Relay1 }}
        middleComponent={<Text>{side === 'left' ? 'Slide to lock' : 'Slide to unlock'}</Text>}
        ltrComponent={<Text>Locking</Text>}
        rtlComponent={<Text>Unlocking</Text>}
        thumbComponent={
          <View
            style={{
              width: 52,
              height: 52,
              borderRadius: 26,
              alignItems: 'center',
              justifyContent: 'center',
              backgroundColor: theme.Primary,
            }}
          >
            <Icon name={side === 'left' ? 'unlock' : 'lock'} size={20} color={theme.TextInverted} />
          </View>
        }
      />
    </>
  );
}

function Fields() {
  const [name, setName] = useState('Asha Sharma');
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
          options={[{ text: 'A week before' }, { text: 'A day before' }]}
        />
      </View>
      <View style={{ height: 44 }}>
        <FloatingLabelDate title="Date of birth" />
      </View>
      <FloatingLabel>Blood group</FloatingLabel>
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
      <ISDPicker onValueChange={() => {}} />
      <SelectCityBtn cityDetails={{ nm: 'Jaipur' }} onPress={() => {}} />
      <OdometerFields code="012345" />
    </>
  );
}

const explain = () =>
  alertDialog({
    title: 'Why it is for good',
    body: { text: 'Deleted rides are gone from our servers, too.' },
  });

const openDialog = () =>
  alertDialog({
    title: 'Delete this ride?',
    body: { text: 'It disappears from your list and from your statistics.' },
    butConfig: {
      buttons: [
        { title: 'Why?', onPress: explain, avoidDismiss: true },
        { title: 'Keep it' },
        { title: 'Delete', positive: true },
      ],
    },
  });

const openForm = () =>
  showDialog({
    title: 'Name this place',
    dismissable: false,
    body: {
      renderable: (
        <View style={{ height: 56, paddingTop: 8 }}>
          <FloatingLabelText title="Name" />
        </View>
      ),
    },
    butConfig: {
      horizontal: true,
      buttons: [
        { title: 'Cancel', outline: true },
        { title: 'Save', disable: true },
      ],
    },
  });

const openChoice = () =>
  showRadioDialog({
    options: DURATIONS,
    selectedValue: 1,
    onSelect: () => {},
    dismissOnSelect: true,
  });

const openMenu = () =>
  showModalDropdown(
    [{ text: 'Rename' }, { text: 'Share', disabled: true }, { text: 'Delete' }],
    null,
    { top: 60, right: 16 },
  );

const openTime = () =>
  TimePicker.openTimePicker({
    title: 'Watch from',
    timeObj: { hr: 10, min: 0, mer: 'PM' },
    butConfig: { mkey: 'timePicker' },
    onSave: () => MC.close('timePicker'),
  });

const openWaiting = () => {
  MC.open({ key: 'appLoader', content: waitingOverlay, style: { padding: 0 } });
  setTimeout(() => MC.close('appLoader'), 1500);
};

const toggleBar = (show: boolean) =>
  EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, {
    show,
    key: 'deviceDetails',
    backgroundColorKey: 'Warning',
    title: { text: 'Your data plan has ended', colorKey: 'TextTertiary' },
    button: { text: 'HIDE', titleColorKey: 'TextTertiary', onPress: () => toggleBar(false) },
  });

function Overlays() {
  const openers = {
    Dialog: openDialog,
    'Dialog with a form': openForm,
    'Choice dialog': openChoice,
    Menu: openMenu,
    'Time chooser': openTime,
    Waiting: openWaiting,
    'Show a notice': () => toggleBar(true),
  };
  return Object.entries(openers).map(([title, open]) => (
    <Button key={title} title={title} onPress={open} />
  ));
}

function Figures() {
  const { theme } = useTheme();
  const value = [Typography.xl, Typography.bold];
  return (
    <>
      <View style={row}>
        <StatLabel value={18250} statType="distance" valueStyle={value} />
        <StatLabel value={3725} statType="duration" valueStyle={value} />
        <StatLabel value={1234567.6} statType="fcSaving" valueStyle={value} />
      </View>
      <ProgressBar progress={0.4} />
      <DynamicLabel
        name="STARS"
        dynamicArr={[4]}
        dynamicContentProps={{ style: { ...Typography.bold, color: theme.Primary } }}
      />
      <ProductLabel vehicle={{ idx: 0 }} />
      <GradientText
        colors={[theme.VelmarLabel1, theme.VelmarLabel2]}
        style={[Typography.xxl, Typography.bold]}
      >
        Brask Max
      </GradientText>
      <StarRating onPress={() => {}} />
      <View style={row}>
        {getDPAlternate(theme, 'A', 50, 20)}
        {getBrindorLabel(theme)}
        <NotifFilterButton appliedFilterCount={3} size={17} />
        <Icon name="fall" size={28} color={theme.Error} />
      </View>
      <DashedLine color={theme.TextSecondary} />
      <View style={{ height: 120 }}>
        <Loader subText="Working it out" />
      </View>
      <BlurCard
        headerContent={<Text style={{ padding: 12 }}>Covered until March</Text>}
        mainContent={<Text style={[value, { padding: 12 }]}>₹5,00,000</Text>}
      />
    </>
  );
}

/** Every component in its states, by the part of the kit that it belongs to. */
export const SECTIONS: Readonly<Record<string, () => ReactNode>> = {
  Heads: () => (
    <>
      <AuthBanner onBackPress={() => {}} />
      <ModalHeader title="Choose a place" onBackPress={() => {}} />
    </>
  ),
  Buttons: () => (
    <>
      <Button title="Start ride" />
      <Button title="Start ride" disabled />
      <VelmarButton>Renew for a year</VelmarButton>
      <VelmarButton disabled>Renew for a year</VelmarButton>
      <View style={row}>
        <TextButton title="Sign out" />
        <TouchableScale>
          <Text style={{ padding: 13 }}>Press me</Text>
        </TouchableScale>
      </View>
      <View style={{ height: 96 }}>
        <FAB />
      </View>
    </>
  ),
  Choices: () => <Choices />,
  Fields: () => <Fields />,
  Overlays: () => <Overlays />,
  Figures: () => <Figures />,
  Lists: () => (
    <>
      <Accordion
        sections={[
          {
            title: 'Sudden brake',
            description: 'The speed fell by more than 25 km/h in a second.',
          },
          {
            title: 'Sharp turn',
            description: 'The vehicle turned faster than is safe.',
            icon: 'turn-bike',
          },
        ]}
      />
      <SimpleList
        config={{
          items: [
            {
              text: 'Park on level ground',
              sub: { type: 'ul', items: [{ text: 'On the main stand' }] },
            },
            { text: 'Start the engine' },
          ],
        }}
      />
    </>
  ),
  Pictures: () => (
    <View style={row}>
      {Object.entries(pictures).map(([name, Picture]) => (
        <Picture key={name} width={64} height={48} accessibilityLabel={name} />
      ))}
    </View>
  ),
};
