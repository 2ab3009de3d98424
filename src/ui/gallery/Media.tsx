/*
 * Two sections about time: one plays videos and picks a moment with a slider, the other picks a
 * span of days. The video section holds the id of the one active player, and each player asks to
 * change it through its callbacks. The range section holds a chosen key and a label; the dropdown
 * and the separate date picker both write that pair, and the next drawing feeds it back as the
 * selected option and the text below.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button, Slider, Text } from '../kit';
import { CustomDateRangePicker, DateRangeDropDown, type RangeOptions } from '../pickers';
import { useTheme } from '../theme';
import { openFullScreenVideo, YTPlayer } from '../video';

const VIDEOS = { parking: 'tarvoParking', gone: 'nothingHere' };

/** Videos, and what leads to a moment of them. */
export function Videos() {
  const { theme } = useTheme();
  // One id serves both players, so starting one makes `isActive` false for the other. Undefined
  // means that neither is active.
  const [playing, setPlaying] = useState<string>();
  const [position, setPosition] = useState(12);
  return (
    <>
      {Object.entries(VIDEOS).map(([title, videoId]) => (
        <YTPlayer
          key={title}
          title={title}
          videoId={videoId}
          isActive={playing === videoId}
          setActive={() => setPlaying(videoId)}
          setInactive={() => setPlaying(undefined)}
        />
      ))}
      <Button title="Video upright" onPress={() => openFullScreenVideo(VIDEOS.parking)} />
      <Button title="Video sideways" onPress={() => openFullScreenVideo(VIDEOS.parking, true)} />
      <Slider
        accessibilityLabel="Moment"
        value={position}
        max={24}
        onChange={setPosition}
        color={theme.Primary}
        restColor={theme.BorderSenary}
      />
    </>
  );
}

/**
 * Milliseconds in a day: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;

/** Ranges of time, by name or by their days. */
export function Ranges() {
  const [{ key, label }, choose] = useState({ key: 'month', label: '' });
  // React calls `Date.now` for the first drawing only, so the ranges do not shift while the
  // section stays open.
  const [opened] = useState(Date.now);
  const options: RangeOptions = {
    month: { label: 'This month', listLabel: 'This month (4)', fromTs: opened - 9 * DAY, toTs: 0 },
    all: { label: 'All', listLabel: 'All (31)', fromTs: 0, toTs: 0 },
    custom: { label: label || 'Custom', listLabel: 'Choose dates', fromTs: 0, toTs: 0 },
  };
  // A start of 0 or none gives an empty text, as for "All"; the custom option then falls back to
  // "Custom".
  const say = (from = 0, to = 0) =>
    from ? [from, to].map((time) => new Date(time).toLocaleDateString('en-GB')).join(' to ') : '';
  // Made once, so the picker keeps the `choose` and `say` of the first drawing. That works because
  // the setter never changes and `say` reads no state.
  const [picker] = useState(
    () =>
      new CustomDateRangePicker({
        initialFromDate: new Date(opened - 9 * DAY),
        initialToDate: new Date(opened),
        onApplyPress: (from, to) => choose({ key: 'custom', label: say(from, to) }),
      }),
  );
  return (
    <>
      <View style={{ minHeight: 44, justifyContent: 'center' }}>
        <DateRangeDropDown
          pickerOptions={options}
          selectedOption={key}
          pickerOptionGenerator={(show) => show(options)}
          onChange={({ key, fromDate, toDate }) => choose({ key, label: say(fromDate, toDate) })}
          style={{ position: 'relative', left: 0 }}
        />
      </View>
      <DateRangeDropDown
        locked
        pickerOptions={options}
        selectedOption="all"
        onChange={() => {}}
        style={{ position: 'relative', left: 0 }}
      />
      <Text>{label}</Text>
      <Button title="Range of dates" onPress={picker.showDatePicker} />
    </>
  );
}
