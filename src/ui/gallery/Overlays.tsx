/*
 * Opens dialogs, menus, sheets and a notice over the page, one button for each. The openers are
 * plain functions outside the component, since they draw nothing themselves but hand a description
 * to the dialog, menu and sheet helpers, to `MC` or to the event bus. `Overlays` gathers them in a
 * record and turns its entries into buttons. Only the picture menu stands apart, because it needs
 * a ref to a mounted view. Where an overlay is closed from here, the key must be the one that it
 * was opened with.
 */
import { type RefObject, useRef } from 'react';
import { View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { EE, MC, waitingOverlay } from '../../base/services';
import { alertDialog, showDialog, showQuestion, showRadioDialog, showWorkDialog } from '../dialogs';
import { Button, FloatingLabelText, TextButton } from '../kit';
import { showMenu, showModalDropdown } from '../menu';
import { TimePicker } from '../pickers';
import { showBottomSheet } from '../sheet';
import { DURATIONS } from './samples';

/**
 * Opened from "Why?" in the delete dialog below, thus a dialog over a dialog.
 */
const explain = () =>
  alertDialog({
    title: 'Why it is for good',
    body: { text: 'Deleted rides are gone from our servers, too.' },
  });

/**
 * "Why?" carries `avoidDismiss`, so that the question is still there once the explanation is
 * closed. The other two buttons have no handler.
 */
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

const ask = () =>
  showQuestion({
    mkey: 'question',
    text: 'Do you want to leave this page?',
    no: 'Stay',
    yes: 'Leave',
    onYes: () => {},
  });

/** It works at the second try. */
function work(): void {
  // Belongs to one call of `work`, so each newly opened dialog begins at 0 again. The first try
  // compares 1 > 1 and gives false, the second 2 > 1 and gives true.
  let tries = 0;
  showWorkDialog({
    mkey: 'work',
    title: 'Delete this alert?',
    text: 'Nobody will be told any more.',
    // A failed try resolves to false after a second; the promise never rejects.
    work: () => new Promise((resolve) => setTimeout(() => resolve(++tries > 1), 1000)),
  });
}

/**
 * With `dismissable` false and "Save" disabled, "Cancel" is the one enabled button.
 */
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

/**
 * The selected value 1 is that of "2 hours" in `DURATIONS`.
 */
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

/**
 * Takes the ref and not the view, because `current` is null until the view is mounted.
 */
const openActions = (ref: RefObject<View | null>) =>
  showMenu({ ref, title: 'Your picture', actions: { 'Take a photo': () => {}, Remove: () => {} } });

const openSheet = () =>
  showBottomSheet({
    body: { text: 'The SIM card of your tracker has been switched off.' },
    butConfig: {
      mkey: 'sheet',
      horizontal: true,
      buttons: [{ title: 'Later', outline: true }, { title: 'Renew' }],
    },
  });

/**
 * The space at the end keeps the sentences apart when `repeat` joins them.
 */
const LONG = 'The SIM card of your tracker has been switched off, as its data plan has ended. ';

/**
 * Thirty copies of the text and two long button titles in one row show how a sheet copes with too
 * much content.
 */
const openLongSheet = () =>
  showBottomSheet({
    body: { text: LONG.repeat(30) },
    butConfig: {
      mkey: 'longSheet',
      horizontal: true,
      buttons: [
        { title: 'Remind me again when it is convenient', outline: true },
        { title: 'Renew the plan of this vehicle' },
      ],
    },
  });

const openLongDialog = () =>
  alertDialog({
    title: LONG,
    body: { text: LONG },
    butConfig: {
      horizontal: true,
      buttons: [
        { title: 'Remind me again when it is convenient' },
        { title: 'Renew the plan of this vehicle', positive: true },
      ],
    },
  });

/**
 * The `mkey` given here is the key that `onSave` closes; change both together.
 */
const openTime = () =>
  TimePicker.openTimePicker({
    title: 'Watch from',
    timeObj: { hr: 10, min: 0, mer: 'PM' },
    butConfig: { mkey: 'timePicker' },
    onSave: () => MC.close('timePicker'),
  });

/**
 * Nothing in the overlay ends it: the timer closes it by the same key after 1.5 seconds, even if
 * the section has gone by then.
 */
const openWaiting = () => {
  MC.open({ key: 'appLoader', content: waitingOverlay, style: { padding: 0 } });
  setTimeout(() => MC.close('appLoader'), 1500);
};

/**
 * Shows and hides by the same event and key. "HIDE" calls this function again with false, so the
 * whole description is sent a second time with only `show` changed.
 */
const toggleBar = (show: boolean): void =>
  EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, {
    show,
    key: 'deviceDetails',
    backgroundColorKey: 'Warning',
    title: { text: 'Your data plan has ended', colorKey: 'TextTertiary' },
    button: { text: 'HIDE', titleColorKey: 'TextTertiary', onPress: () => toggleBar(false) },
  });

/** What opens above the screen. */
export function Overlays() {
  const actions = useRef<View>(null);
  // Each name is both the button's title and its React key, so it has to be unique. The buttons
  // follow the order written here. `toggleBar` is wrapped because it needs its argument.
  const openers = {
    Dialog: openDialog,
    Question: ask,
    'Question about work': work,
    'Dialog with a form': openForm,
    'Choice dialog': openChoice,
    Menu: openMenu,
    'Bottom sheet': openSheet,
    'Long dialog': openLongDialog,
    'Long sheet': openLongSheet,
    'Time chooser': openTime,
    Waiting: openWaiting,
    'Show a notice': () => toggleBar(true),
  };
  return (
    <>
      {Object.entries(openers).map(([title, open]) => (
        <Button key={title} title={title} onPress={open} />
      ))}
      <View ref={actions} style={{ alignSelf: 'flex-end' }}>
        <TextButton title="Change picture" onPress={() => openActions(actions)} />
      </View>
    </>
  );
}
