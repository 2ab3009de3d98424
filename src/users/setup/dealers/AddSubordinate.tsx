/*
 * Lets the user type or scan a referral code, or say that there is none. Typed and scanned codes
 * both pass through enter, which looks up the dealer of a well-formed code and offers to link the
 * vehicle with that dealer. Continue either links the vehicle through the code or sends the code
 * alone, and a request that fails leaves the user on the page. A success ends in leave, which goes
 * on to the next step or first to the page for choosing a dealer.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { showToast } from '../../../host';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { getLabel } from '../../../store/labels';
import { currentUser, selectedVehicle } from '../../../store/selected';
import { Camera, type ScannedCode } from '../../../ui/camera';
import { showDialog } from '../../../ui/dialogs';
import { Button, Icon, LabelledCheckbox, Text, TextInput } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { useKeyboardUp } from '../../signin';
import { useGoOn } from '../../useGoOn';
import type { MappedVehicle } from './api';
import { DealerHelp } from './DealerHelp';
import { findDealerOf, mapDealer, mapSubordinate, skipReferral } from './links';
import { checkDealerAvailability, codeInQr, isReferralCode } from './rules';

const { SHOW_MAP_DEALER_FLAG } = REALM_KEY_VALUE_KEYS;

const STEP = 'addSubordinate';

/** What pages hand on has to be a plain record. */
const plain = ({ idx, mk, mo }: MappedVehicle): MappedVehicle => ({ idx, mk, mo });

const showHelp = () =>
  showDialog({
    body: { renderable: <DealerHelp /> },
    butConfig: { buttons: [{ title: getLabel('OK_BUTTON'), positive: true }] },
  });

/** The referral code of whoever has recommended us, which may also bring a dealer. */
export function AddSubordinate() {
  const { theme, styles } = useTheme(makeStyles);
  const { replace } = useNavigation();
  const goOn = useGoOn(STEP);
  // The default applies when the page was opened without a vehicle. There may be no selected one
  // either, so the code below has to allow for undefined.
  const { mappedVeh: vehicle = selectedVehicle() } = useParams<'AddSubordinate'>();
  const [code, setCode] = useState('');
  const [dealer, setDealer] = useState('');
  // Typing another code does not reset this, so a box that was unticked stays so for the next
  // dealer.
  const [isMapping, setMapping] = useState(true);
  const isKeyboardUp = useKeyboardUp();

  // Holds the newest text across renders. A running enter sees only the code of the render it
  // began in, so it could not tell from the state that the text has changed since.
  const latest = useRef('');
  const enter = async (text: string) => {
    latest.current = text;
    setCode(text);
    // Hides the checkbox at once, so that the dealer of an earlier code is not offered while a new
    // lookup runs.
    setDealer('');
    if (!isReferralCode(text)) return;
    const found = await findDealerOf(text);
    // An answer counts only if the text is still the one it was asked for. If the last letter of
    // JAIPUR2025@tarvo is deleted during the lookup, latest holds 15 characters and the late
    // answer is dropped.
    if (found?.dealerId && text === latest.current) setDealer(found.dealerName ?? '');
  };
  const takeCode = ({ data }: ScannedCode) => {
    const scanned = codeInQr(data);
    if (scanned) enter(scanned);
    else showToast(getLabel('MANUALLY_INPUT_DATA_TOAST'), true);
  };
  // The initializer runs once, so the camera keeps the takeCode of the first render for good. That
  // works because enter relies only on a ref and on state setters, which stay the same between
  // renders; a callback that read state directly would see old values.
  const [camera] = useState(() => new Camera({ qrFlag: true, barCodeCB: takeCode }));

  // Without a dealer, the page for choosing one comes next, provided that chat is offered for this
  // make in the user's city. With cities stored as 6: {"cc": [12]}, a user in city 6 with make 12
  // goes there and one with make 13 goes straight on. An unknown city or make also goes on.
  // Because of replace, going back does not return to this page.
  const leave = (hasDealer: boolean) => {
    const city = currentUser()?.cid;
    if (!hasDealer && checkDealerAvailability(city, vehicle?.mk).customerConnect) {
      replace('AddDealer', { mappedVeh: vehicle && plain(vehicle), from: STEP });
    } else {
      goOn();
    }
  };
  const submit = async () => {
    if (isMapping && vehicle) {
      if (!(await mapDealer({ refCode: code }, vehicle))) return;
      // Cleared only after the link has succeeded, so a failed request leaves the flag as it was.
      Realm.setKeyValue(SHOW_MAP_DEALER_FLAG, false);
      leave(true);
    } else if (!isReferralCode(code)) {
      showToast(getLabel('INV_REF_CODE'), true);
    } else if (await mapSubordinate(code)) {
      // The code is on the user's account but no dealer is linked, so the dealer page may still
      // follow.
      leave(false);
    }
  };
  const skip = async () => {
    if (await skipReferral()) leave(false);
  };

  // With taps persisting as handled, a button reacts to the first tap while the keyboard is up,
  // instead of that tap only closing the keyboard. Capitals are off because the ending of a code
  // is compared letter by letter.
  return (
    <View style={styles.page}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        <View style={styles.row}>
          <TextInput
            accessibilityLabel={getLabel('ENTER_REF_CODE')}
            placeholder={getLabel('ENTER_REF_CODE')}
            placeholderTextColor={theme.InputPlaceholder}
            autoCapitalize="none"
            autoCorrect={false}
            value={code}
            onChangeText={enter}
            style={[styles.box, styles.input]}
          />
          <View style={[styles.box, styles.scanner]}>
            <Icon
              name="qrcode"
              size={25}
              color={theme.TextSecondary}
              accessibilityLabel={getLabel('SCAN_REF_CODE')}
              onPress={camera.handleScanner}
            />
          </View>
        </View>
        {dealer ? (
          <LabelledCheckbox
            considerCheckedProp
            checked={isMapping}
            onChange={() => setMapping(!isMapping)}
            textB={getLabel('MAP_DLRS_WITH', vehicle?.mo ?? '', dealer)}
          />
        ) : null}
        <Button title={getLabel('CONTINUE')} onPress={submit} />
        <Button
          title={getLabel('SKIP_LABEL')}
          onPress={skip}
          style={styles.skip}
          titleStyle={{ color: theme.InputTitle }}
        />
        <Text style={styles.note}>{`*${getLabel('COLLECT_REF_CODE_2')}`}</Text>
      </ScrollView>
      {!isKeyboardUp && (
        <Text accessibilityRole="link" onPress={showHelp} style={styles.help}>
          {getLabel('NEED_HELP')}
        </Text>
      )}
    </View>
  );
}

/**
 * The box style is shared so that the input and the scanner have the same height and border; a
 * width of 44 makes the scanner square. With minWidth 0 the input can shrink beside it on a narrow
 * screen.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    form: { padding: 16, gap: 16 },
    row: { flexDirection: 'row', gap: 12 },
    box: {
      height: 44,
      borderWidth: 1,
      borderColor: theme.UnfilledInputStroke,
      borderRadius: 4,
    },
    input: {
      ...Typography.m,
      ...Typography.bold,
      flex: 1,
      minWidth: 0,
      paddingHorizontal: 12,
      color: theme.TextPrimary,
    },
    scanner: { width: 44, alignItems: 'center', justifyContent: 'center' },
    skip: { backgroundColor: theme.Transparent, borderColor: theme.TextPrimary },
    note: { ...Typography.s, color: theme.InputPlaceholder },
    help: {
      ...Typography.m,
      paddingVertical: 16,
      textAlign: 'center',
      color: theme.Primary,
    },
  });
