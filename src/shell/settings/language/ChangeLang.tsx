import { ScrollView } from 'react-native';
import { getLabel } from '../../../store';
import { type Option, Options } from '../../../ui/kit';
import { chooseLanguage } from './chooseLanguage';

export function ChangeLang() {
  const options: Option[] = [
    {
      icon: 'language-setts',
      title: getLabel('CHANGE_APP_LANG_TEXT'),
      desc: getLabel('APP_LANG_DESC'),
      onPress: () => chooseLanguage('alang'),
      staysHere: true,
    },
    {
      icon: 'phone',
      title: getLabel('CHANGE_CALL_LANG_TEXT'),
      desc: getLabel('CALL_LANG_DESC'),
      onPress: () => chooseLanguage('lang'),
      staysHere: true,
    },
  ];
  return (
    <ScrollView>
      <Options options={options} />
    </ScrollView>
  );
}
