import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../../base/services';
import { platform } from '../../../host';
import { handleAppUpdate } from '../../../platform';
import { getLabel } from '../../../store/labels';
import { Icon, Spinner, Text, TextButton } from '../../../ui/kit';
import { openPage, useNavigation, useParams } from '../../../ui/navigation';
import { onBackKey } from '../../../ui/overlay';
import { type PageHandle, PageView } from '../../../ui/page/PageView';
import { Typography, useTheme } from '../../../ui/theme';
import { addressFor, mayOpen, type PageMessage, readMessage } from './rules';

/** A page of the web site over the whole screen, which talks with the application. */
export function WebWindow() {
  const { theme, themeName } = useTheme();
  const { uri, data, header } = useParams<'WebWindow'>();
  const { goBack, isFocused, setOptions } = useNavigation();
  const { top } = useSafeAreaInsets();
  // The theme may change while the page is open; it then gets a message, not another address.
  const [{ address, firstTheme }] = useState(() => ({
    address: addressFor(uri, themeName),
    firstTheme: themeName,
  }));
  const page = useRef<PageHandle>(null);
  const [stage, setStage] = useState<'loading' | 'loaded' | 'failed'>('loading');
  /** The back key belongs to the page until it has sent the user elsewhere. */
  const [hasBackKey, setHasBackKey] = useState(true);

  useEffect(() => {
    if (header) setOptions({ headerShown: true, title: header });
  }, [header, setOptions]);

  const told = useRef(firstTheme);
  useEffect(() => {
    if (told.current === themeName) return;
    told.current = themeName;
    page.current?.post(JSON.stringify({ action: 'toggleTheme', message: themeName }));
  }, [themeName]);

  useEffect(() => {
    // A page that has not come can't answer, and must not keep the user.
    if (stage !== 'loaded' || !hasBackKey) return undefined;
    return onBackKey(() => {
      // A notification may have opened another page above.
      if (!isFocused()) return false;
      page.current?.post('backPressed');
      return true;
    });
  }, [stage, hasBackKey, isFocused]);

  const actions: Readonly<Record<string, (data: PageMessage['data']) => void>> = {
    'go-back': goBack,
    'update-app': ({ msg, url }) => {
      // Android brings the update itself and needs no address.
      if (!platform.isAndroid && !mayOpen(url)) return;
      handleAppUpdate({ msg: String(msg ?? ''), url: String(url) });
    },
    'explore-feature': ({ path, analyticsId }) => {
      setHasBackKey(false);
      const events: Readonly<Record<string, string>> = CL.analyticsEvents.button_click;
      const event = events[String(analyticsId)];
      if (event) CL.logCustom(event);
      openPage(String(path));
    },
  };
  const onMessage = (text: string) => {
    const message = readMessage(text);
    try {
      if (message) actions[message.action]?.(message.data);
    } catch (error) {
      console.error('Error in WebWindow handleMessage:', error);
    }
  };

  return (
    <View style={[styles.window, { backgroundColor: theme.Background }]}>
      {stage !== 'loaded' && (
        <View style={[styles.waiting, { paddingTop: top + 16 }]}>
          {!header && (
            <Icon
              name="arrleft"
              size={18}
              color={theme.TextPrimary}
              accessibilityLabel={getLabel('BACK_TEXT')}
              onPress={goBack}
            />
          )}
          {stage === 'loading' && <Spinner color={theme.Primary} />}
        </View>
      )}
      {stage === 'failed' ? (
        <View style={styles.failure}>
          <Text style={styles.text}>{getLabel('UNABLE_TO_CONNECT')}</Text>
          <TextButton
            title={getLabel('TRY_AGAIN')}
            titleColor={theme.Primary}
            onPress={() => setStage('loading')}
          />
        </View>
      ) : (
        <PageView
          ref={page}
          uri={address}
          data={data}
          onLoad={() => setStage('loaded')}
          onFail={() => setStage('failed')}
          onMessage={onMessage}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { ...Typography.l, textAlign: 'center' },
  waiting: { flexDirection: 'row', gap: 16, padding: 16 },
});
