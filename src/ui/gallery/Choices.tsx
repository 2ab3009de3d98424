/*
 * Draws the controls for ticking, choosing, switching and sliding with sample values. The state of
 * the live ones sits in this component: they get a value and a handler, and a press comes back to
 * them as a new render. Both radio lists have a fixed selection and an empty handler, so a press
 * on them changes nothing here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  ActionSlider,
  Checkbox,
  CustomCheckbox,
  Icon,
  LabelledCheckbox,
  RadioButton,
  RadioGroup,
  SelectDropDown,
  type Side,
  Switch,
  Text,
} from '../kit';
import { useTheme } from '../theme';
import { DURATIONS, row } from './samples';

/** What is ticked, chosen or switched. */
export function Choices() {
  const { theme } = useTheme();
  // Shared by the first two boxes and the switch, so a press on one of them changes all three; the
  // switch also takes its thumb colour from it.
  const [ticked, setTicked] = useState(true);
  const [isOpen, setOpen] = useState(false);
  const [range, setRange] = useState('week');
  // The slider's look follows from this: 'left' gives `isOn` false, the 'unlock' icon and "Slide
  // to lock", while 'right' gives `isOn` true, the 'lock' icon and "Slide to unlock".
  const [side, setSide] = useState<Side>('left');
  // Negates the value of the render it was made in, and ignores whatever a control passes to it.
  const flip = () => setTicked(!ticked);
  return (
    <>
      <View style={row}>
        <Checkbox accessibilityLabel="Glyph" value={ticked} onChange={flip} />
        <Checkbox accessibilityLabel="Box" newIcon value={ticked} onChange={flip} />
        <Checkbox accessibilityLabel="Disabled" newIcon disabled value={false} />
        <CustomCheckbox accessibilityLabel="Own state" childA={<Text>Fuel </Text>} />
        <Switch
          accessibilityLabel="Switch"
          value={ticked}
          onValueChange={flip}
          trackColor={{ true: theme.Tertiary, false: theme.DisabledButton }}
          thumbColor={ticked ? theme.Primary : theme.DisabledTertiary}
        />
      </View>
      <LabelledCheckbox textB="Tell me when the engine starts" checked />
      <RadioGroup options={DURATIONS} selectedValue={1} onSelect={() => {}} />
      <SelectDropDown
        options={['day', 'week', 'month'].map((value) => ({ value, label: `By ${value}` }))}
        value={range}
        onChange={setRange}
        isListOpen={isOpen}
        setIsListOpen={setOpen}
      />
      <View accessibilityRole="radiogroup">
        <RadioButton options={DURATIONS} selectedValue={2} onSelect={() => {}} enableSeparator />
      </View>
      <ActionSlider
        accessibilityLabel="Engine lock"
        position={side}
        isOn={side === 'right'}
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
