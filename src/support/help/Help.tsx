/*
 * Draws the help page: the form on top, a list of further ways to help below it, and the versions
 * at the end. Coming here with `pendingIssue` set can open an alert over the page. The options
 * lead to a page within the app, to a chat or to web pages, and those web pages go through `open`,
 * which adds the name of the current theme. The links to the terms and the privacy policy are
 * fetched, with public pages to fall back on.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { settings } from '../../base/settings';
import { withQuery } from '../../host/address';
import { AppConfig } from '../../host/config';
import { openAddress, openChat } from '../../platform';
import { openWhatsNew } from '../../shop';
import { getLabel } from '../../store';
import { useFetched } from '../../ui/hooks';
import { type Option, Options, Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Users } from '../../users';
import { fetchTerms } from './api';
import { HelpForm } from './HelpForm';
import { openPendingIssueAlert } from './openPendingIssueAlert';

/** Pages for everybody, whichever servers a build runs against. */
const publicPage = (path: string) => `https://${settings.releaseHosts.siteUrl}${path}`;

/** Tells support of a problem or an idea, and leads to all else that helps. */
export function Help() {
  const { styles, themeName } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const { pendingIssue } = useParams<'HelpScreen'>();
  const { data: terms } = useFetched(fetchTerms);
  const events = CL.analyticsEvents.button_click;

  useEffect(() => {
    // It may have been settled since the way here was drawn.
    const pending = pendingIssue ? Users.instance.checkPendingIssueCondition() : undefined;
    // The parameter only prompts the check. What the check returns now decides, and when it
    // returns nothing the page stays without an alert.
    if (pending) openPendingIssueAlert(pending);
  }, [pendingIssue]);

  const open = (address: string) => openAddress(withQuery(address, `themeName=${themeName}`));
  const options: Option[] = [
    {
      icon: 'support',
      title: getLabel('MY_ISSUES'),
      onPress: () => navigate('MyIssues'),
    },
    {
      icon: 'whatsapp',
      title: getLabel('WHATSAPP'),
      onPress() {
        CL.logCustom(events.help_whatsapp_help);
        // The number is read at the press and not while drawing, so it is the one known by then.
        openChat(Users.instance.reachUsDetails.whatsappNumber);
      },
    },
    {
      icon: 'help',
      title: getLabel('FAQ'),
      onPress() {
        CL.logCustom(events.faqs_HelpSuggestion);
        open(publicPage('/app-faqs'));
      },
    },
    {
      icon: 'document-edit',
      title: getLabel('TNC_LINK'),
      // The option works before the terms have been fetched: `terms` is undefined until then, and
      // the public page opens. `||` also passes over an empty link, which `??` would keep.
      onPress: () => open(terms?.link || publicPage('/terms.html')),
    },
    {
      icon: 'lock',
      title: getLabel('PRIVACY_POLICY_TEXT'),
      onPress: () => open(terms?.ppLink || publicPage('/privacypolicy.html')),
    },
    { icon: 'megaphone', title: getLabel('WHATS_NEW'), onPress: openWhatsNew },
  ];
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <HelpForm />
      <View style={styles.options}>
        <Options options={options} />
      </View>
      <Text style={styles.version}>{AppConfig.versions}</Text>
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 16, padding: 16 },
    options: { borderRadius: 12, backgroundColor: theme.CardTertiary },
    version: { ...Typography.s, textAlign: 'right', color: theme.TextSecondary },
  });
