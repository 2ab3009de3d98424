import { useEffect, useRef, useState } from 'react';
import { CL } from '../../../base/services';
import { anything, record, text } from '../../../base/shapes';
import { updatesItself } from '../../../host';
import { handleAppUpdate } from '../../../platform';
import { openPage, useNavigation, useParams } from '../../../ui/navigation';
import { useBackKey } from '../../../ui/overlay';
import { hearPage, type PageMessages, taking } from '../../../ui/page/messages';
import { isOwnSite } from '../../../ui/page/origin';
import { PageScreen } from '../../../ui/page/PageScreen';
import type { PageHandle } from '../../../ui/page/PageView';
import { useBackThroughPage } from '../../../ui/page/useBackThroughPage';
import { useTheme } from '../../../ui/theme';
import { Users } from '../../account';
import { addressFor, booksCalls, mayOpen } from './rules';

/** A page of the web site over the whole screen, which talks with the application. */
export function WebWindow() {
  const { themeName } = useTheme();
  const { uri, data, header } = useParams<'WebWindow'>();
  const { goBack, setOptions } = useNavigation();
  // The theme may change while the page is open; it then gets a message, not another address.
  const [{ address, firstTheme }] = useState(() => ({
    address: addressFor(uri, themeName),
    firstTheme: themeName,
  }));
  const page = useRef<PageHandle>(null);
  const [isLoaded, setLoaded] = useState(false);
  /** The back key belongs to the page until it has sent the user elsewhere. */
  const [hasBackKey, setHasBackKey] = useState(true);

  useEffect(() => {
    if (header) setOptions({ headerShown: true, title: header });
  }, [header, setOptions]);

  useEffect(
    () => () => {
      if (booksCalls(uri)) Users.instance?.getIssues();
    },
    [uri],
  );

  const told = useRef(firstTheme);
  useEffect(() => {
    if (told.current === themeName) return;
    told.current = themeName;
    page.current?.post(JSON.stringify({ action: 'toggleTheme', message: themeName }));
  }, [themeName]);

  const wayBack = useBackThroughPage(() => page.current?.post('backPressed'), goBack);
  // A page that has not come can't answer, and must not keep the user.
  useBackKey(() => {
    wayBack.goBack();
    return true;
  }, isLoaded && hasBackKey);

  /** Pages of others could pretend anything, and lead anywhere. */
  const ownMessages: PageMessages = {
    'update-app': taking(record({}, { msg: text, url: anything }), ({ msg = '', url }) => {
      // A phone that brings the update itself needs no address.
      if (updatesItself() || mayOpen(url)) handleAppUpdate({ msg, url: String(url) });
    }),
    'explore-feature': taking(record({ path: text }, { analyticsId: text }), (feature) => {
      setHasBackKey(false);
      const events: Readonly<Record<string, string>> = CL.analyticsEvents.button_click;
      const event = events[feature.analyticsId ?? ''];
      if (event) CL.logCustom(event);
      openPage(feature.path);
    }),
  };
  const messages = { 'go-back': goBack, ...(isOwnSite(uri) && ownMessages) };

  return (
    <PageScreen
      ref={page}
      uri={address}
      data={data}
      onBack={header ? undefined : goBack}
      onStage={setLoaded}
      onMove={wayBack.answered}
      onMessage={(said) => {
        wayBack.answered();
        hearPage(said, messages);
      }}
    />
  );
}
