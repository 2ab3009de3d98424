/*
 * Lists what a user can do with the account itself: change the password, look at the sessions, or
 * delete the account. The first opens a dialog over this page, while the other two navigate to
 * pages of their own.
 */
import { ScrollView } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { type Option, Options } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { openChangePassword } from './ChangePassword';

export function AccountSettings() {
  const { navigate } = useNavigation();
  // Built anew on each render, so the labels are looked up each time.
  const options: Option[] = [
    {
      icon: 'lock',
      title: getLabel('CHANGE_PWD_TEXT'),
      desc: getLabel('CHANGE_PWD_DESC'),
      onPress() {
        CL.logCustom(CL.analyticsEvents.touchable_text.chng_pssword);
        openChangePassword();
      },
      staysHere: true,
    },
    {
      icon: 'session',
      title: getLabel('CURRENT_SESSION'),
      desc: getLabel('CURR_SESS_DESC'),
      onPress: () => navigate('UserSessions'),
    },
    {
      icon: 'del-acc',
      title: getLabel('DELETE_ACC'),
      desc: getLabel('DEL_ACC_DESC'),
      onPress: () => navigate('DeleteAccount'),
    },
  ];
  return (
    <ScrollView>
      <Options options={options} />
    </ScrollView>
  );
}
