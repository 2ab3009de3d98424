import { StyleSheet, View } from 'react-native';
import { CL, RESTART } from '../../../app/services';
import { Realm } from '../../../store';
import { getLabel, getLang } from '../../../store/labels';
import { Button, Icon, Text, Touchable } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { Conventions, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { LandingPicture } from './LandingPicture';

/** The languages by their ids, each in its own words. */
const LANGUAGES = { '1': 'English', '2': 'हिंदी', '3': 'मराठी', '4': 'தமிழ்', '5': 'ಕನ್ನಡ' };

/** The texts come up in another language only when the application starts anew. */
function speak(id: string): void {
  Realm.write(() => Realm.create('KeyValue', { key: 'alang', value: id }, true));
  RESTART({
    exception: 'app reload request',
    displayMsg: 'Please restart your Tarvo app for language change',
  });
}

/** What a signed-out user sees first: the brand, the choice of a language, and the way in. */
export function LandingPage() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const current = getLang();
  const start = () => {
    CL.logCustom(CL.analyticsEvents.button_click.enter_mob_num);
    navigate('EditMobNum');
  };
  return (
    <View style={styles.page}>
      <LandingPicture />
      <Icon name="tarvo-tm" size={60} color={theme.Primary} accessibilityLabel="Tarvo" />
      <View style={styles.bottom}>
        <Text style={styles.question}>{getLabel('SELECT_YOUR_LANG')}</Text>
        <View accessibilityRole="radiogroup" style={styles.strip}>
          {Object.entries(LANGUAGES).map(([id, title]) => (
            <Touchable
              key={id}
              accessibilityRole="radio"
              accessibilityState={{ checked: id === current }}
              onPress={() => id !== current && speak(id)}
              style={styles.language}
            >
              <Text style={[styles.title, id === current && styles.chosen]}>{title}</Text>
            </Touchable>
          ))}
        </View>
        <Button title={getLabel('LETS_START')} onPress={start} />
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.Background,
    },
    bottom: { position: 'absolute', bottom: 65, left: 16, right: 16, gap: 16 },
    question: { ...Typography.m, textAlign: 'center', color: theme.ConstantWhite },
    strip: {
      flexDirection: 'row',
      borderWidth: 1,
      borderRadius: Conventions.borderRadius,
      borderColor: theme.ConstantWhite,
    },
    language: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
    title: { ...Typography.m, color: theme.ConstantWhite },
    chosen: { ...Typography.bold, color: theme.Primary },
  });
