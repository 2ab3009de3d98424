import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CL } from '../../base/services';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import { getLabel } from '../../store';
import { showDialog } from '../../ui/dialogs';
import { Button, Checkbox, DynamicLabel, Text, Touchable } from '../../ui/kit';
import { InfoIcon, TetheringIntro } from '../../ui/pictures';
import { touchAreaAround, useTheme } from '../../ui/theme';
import { StepPage } from './StepPage';
import { makeStyles, usePictureSize } from './styles';

const TERMS = '/network-booster/tnc.html?';

interface InitScreenProps {
  onContinue: () => void;
  navigateTo: (route: 'WebWindow', params: { uri: string }) => void;
}

const explain = () => {
  CL.logCustom(CL.analyticsEvents.button_click.nb_intro_info);
  showDialog({ body: { text: getLabel('NET_BOOST_INFO') } });
};

/** What internet sharing is for, and its terms. */
export function InitScreen({ onContinue, navigateTo }: InitScreenProps) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const size = usePictureSize();
  const [isAccepted, setAccepted] = useState(false);
  useEffect(() => CL.logCustom(CL.analyticsEvents.button_click.nb_setup_init), []);
  const terms = getLabel('TNC_LINK');
  return (
    <StepPage
      footer={
        <>
          <View style={styles.row}>
            <Checkbox
              accessibilityLabel={getLabel('I_ACCEPT', terms)}
              checked={isAccepted}
              onChange={() => setAccepted(!isAccepted)}
            />
            <DynamicLabel
              name="I_ACCEPT"
              trim
              dynamicArr={[terms.toLowerCase()]}
              dynamicContentProps={{
                accessibilityRole: 'link',
                onPress: () => navigateTo('WebWindow', { uri: GetUrl(AppConfig.siteUrl, TERMS) }),
                style: { color: theme.TextSecondary, textDecorationLine: 'underline' },
              }}
              style={styles.tileText}
            />
          </View>
          <Button title={getLabel('ACT_INTER_SHARE')} disabled={!isAccepted} onPress={onContinue} />
        </>
      }
    >
      <TetheringIntro {...size} theme={themeName} />
      <Text style={styles.text}>{getLabel('SHARE_INT_DESC')}</Text>
      <Touchable
        accessibilityLabel={getLabel('NB_MORE_INFO')}
        onPress={explain}
        style={[touchAreaAround(14), size.style]}
      >
        <InfoIcon color={theme.Primary} />
      </Touchable>
    </StepPage>
  );
}
