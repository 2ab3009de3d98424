import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { map, number } from '../../base/shapes';
import { request } from '../../net';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { getDayStartTS, manipulateDate } from '../../texts/dateTime';
import { distance } from '../../texts/units';
import { showDialog } from '../../ui/dialogs';
import { Text } from '../../ui/kit';
import { BirthdayCake } from '../../ui/pictures';
import { Typography } from '../../ui/theme';

const { BDAY_WISHED } = REALM_KEY_VALUE_KEYS;

const isToday = (birthday: number): boolean => {
  const [today, day] = [new Date(), new Date(birthday)];
  return today.getDate() === day.getDate() && today.getMonth() === day.getMonth();
};

/** The metres that the user has travelled since the last birthday; 0 when nobody knows. */
async function getDistanceTravelled(uid: number): Promise<number> {
  const from = getDayStartTS(Number(manipulateDate({ years: -1 })));
  const { ok, data } = await request({
    path: '/gl/users/users/getDistanceTravelled',
    query: { uid, from, to: getDayStartTS() },
    road: 'plain',
    shape: map(number),
    context: 'distance of a year',
  });
  return (ok && data[uid]) || 0;
}

function Wish({ name, metres }: { name: string; metres: number }) {
  return (
    <View style={styles.wish}>
      <BirthdayCake width={100} height={100} />
      <Text accessibilityRole="header" style={styles.title}>
        {`${getLabel('HAPPY_BIRTHDAY')} ${name}`}
      </Text>
      {metres > 0 && (
        <Text style={styles.text}>{getLabel('TRAVELLED_LAST_YEAR', distance(metres, 2)[0])}</Text>
      )}
    </View>
  );
}

/** Wishes the user a happy birthday, once on the day itself. */
export async function bdayWish(): Promise<void> {
  const { idx, dob, fn, ln } = currentUser()?.toJSON() ?? {};
  if (!idx || !dob) return;
  const isWished = Realm.getValueFromKeyValue(BDAY_WISHED);
  if (!isToday(dob)) {
    if (isWished) Realm.setKeyValue(BDAY_WISHED, false);
    return;
  }
  if (isWished) return;
  const metres = await getDistanceTravelled(idx);
  // Somebody else may have signed in meanwhile, or the home page have come twice.
  if (currentUser()?.idx !== idx || Realm.getValueFromKeyValue(BDAY_WISHED)) return;
  try {
    showDialog({
      dismissable: true,
      canWait: true,
      body: { renderable: <Wish name={fn || ln || ''} metres={metres} /> },
      butConfig: { buttons: [{ title: getLabel('THANK_YOU') }] },
    });
    Realm.setKeyValue(BDAY_WISHED, true);
  } catch (error) {
    CL.logException('birthday wish', error);
  }
}

const styles = StyleSheet.create({
  wish: { alignItems: 'center', paddingTop: 20 },
  title: { ...Typography.bold, fontSize: 25, marginTop: 30, textAlign: 'center' },
  text: { ...Typography.s, marginTop: 10, textAlign: 'center' },
});
