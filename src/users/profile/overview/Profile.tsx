import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { vehConventions } from '../../../store/constants';
import { getLabel, type LabelKey } from '../../../store/labels';
import { currentUser, selectedVehicle } from '../../../store/selected';
import { trackerIn } from '../../../store/trackers';
import { useTables } from '../../../ui/hooks';
import { getDPAlternate, getRoundProfileImage, Icon, Text, Touchable } from '../../../ui/kit';
import { showMenu } from '../../../ui/menu';
import { openPage, useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { ProfileHelper } from '../../account';
import { Card } from './Card';
import { Completeness } from './Completeness';
import { choosePicture, confirmRemoval, enlargePicture } from './changePicture';
import { Details } from './Details';

/** Tells where something about the vehicle is changed. */
function GarageNote({ title, text }: { title: LabelKey; text: LabelKey }) {
  const { styles } = useTheme(makeStyles);
  return (
    <Card>
      <Text style={[Typography.l, Typography.bold]}>{getLabel(title)}</Text>
      <Text style={styles.note}>{getLabel(text)}</Text>
      <Text style={[Typography.m, Typography.bold]}>
        {`${getLabel('MY_GARAGE')} > ${getLabel('VEHICLE')}`}
      </Text>
    </Card>
  );
}

/** What we know of the user, and what is still missing. */
export function Profile() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const pencil = useRef<View>(null);
  useTables('User', 'Bikes', 'EmergencyContact', 'Insurance');
  const user = currentUser();
  const vehicle = selectedVehicle();
  // Nobody has to be rescued from what no one rides.
  const hasRider = !trackerIn(vehicle?.idx).followsAnything;
  if (!user) return null;

  const { dp, fn, uh } = user;
  const changePicture = () => {
    if (!dp) {
      choosePicture();
      return;
    }
    const actions = {
      [getLabel('EDIT_DP')]: choosePicture,
      [getLabel('REMOVE_DP')]: () => confirmRemoval(dp),
    };
    showMenu({ actions, ref: pencil });
  };
  const profile = new ProfileHelper({
    dpHandler: changePicture,
    profileHandler: () => navigate('EditProfile'),
    MIHandler: () => navigate('EditHealthInsurance'),
    vehicleSettHandler: () => openPage('VehSettings'),
  });

  const initial = getDPAlternate(theme, fn.slice(0, 1).toUpperCase(), 90, 40);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View ref={pencil} style={styles.pencil}>
        <Icon
          name="edit"
          size={25}
          color={theme.Primary}
          accessibilityLabel={getLabel('EDIT_DP')}
          onPress={changePicture}
        />
      </View>
      <View style={styles.head}>
        {dp ? (
          <Touchable
            accessibilityLabel={getLabel('PROFILE_PICTURE')}
            onPress={() => enlargePicture(dp, fn)}
          >
            {getRoundProfileImage(dp, 150, initial)}
          </Touchable>
        ) : (
          initial
        )}
        <Text style={styles.handle}>{uh}</Text>
      </View>
      {hasRider && <Completeness profile={profile} user={user} />}
      <Details rows={profile.getUserFields()} />
      {hasRider && <Details rows={profile.getMedicalInsuranceFields()} />}
      {vehicle?.typ !== vehConventions.other && (
        <GarageNote title="VEH_INS_INFO" text="EDIT_VEH_INS" />
      )}
      {hasRider && <GarageNote title="EMERG_CONT" text="EDIT_EMEG_CONT_LIST" />}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { padding: 16, gap: 16 },
    pencil: { alignSelf: 'flex-end' },
    head: { alignItems: 'center', gap: 16, marginTop: -24, marginBottom: 8 },
    handle: { ...Typography.l, ...Typography.bold, textAlign: 'center' },
    note: { ...Typography.m, lineHeight: 20, color: theme.TextSecondary },
  });
