import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES, type PaymentRecord } from '../../base/bus';
import { EE, MC } from '../../base/services';
import { isRecord, number, record } from '../../base/shapes';
import { platform } from '../../host';
import { withQuery } from '../../host/address';
import { AppConfig } from '../../host/config';
import { getLabel } from '../../store';
import { Icon, Spinner, Text, Touchable } from '../../ui/kit';
import { useOverlayBackKey } from '../../ui/overlay';
import { hearPage, type PageMessages, taking } from '../../ui/page/messages';
import { isOwnSite } from '../../ui/page/origin';
import { PageFailure } from '../../ui/page/PageScreen';
import { type PageHandle, PageView } from '../../ui/page/PageView';
import { useBackThroughPage } from '../../ui/page/useBackThroughPage';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { shopNeeds } from '../needs';

export interface WebViewConfig {
  /** The user has left by the close button or the back key. */
  onWVClose?: () => void;
  /** Hears how a payment of the page has ended; without it the page steps back. */
  close?: PaymentRecord['close'];
  /** What is done on further messages of the page. */
  messages?: PageMessages;
}

export interface WebViewHandle {
  post(text: string): void;
  /** A step back within the page; one that can't take it is left. */
  goBack(): void;
}

export interface CommonWebViewProps {
  webViewURL: string;
  /** The overlay that holds it. */
  modalKey: string;
  showCloseBtn?: boolean;
  config?: WebViewConfig;
  /** Is there for the page as its global variable `data`. */
  inject?: Readonly<Record<string, unknown>>;
  ref?: Ref<WebViewHandle>;
}

const sim = record({ daysLeft: number });

/** A page of the service's site over the whole screen, with all that such pages ask for. */
export function CommonWebView({
  webViewURL,
  modalKey,
  showCloseBtn = false,
  config = {},
  inject,
  ref,
}: CommonWebViewProps) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const [address] = useState(() =>
    withQuery(webViewURL, `appver=${AppConfig.version}&themeName=${themeName}`),
  );
  const [stage, setStage] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [hasCloseBtn, setCloseBtn] = useState(showCloseBtn);
  const page = useRef<PageHandle>(null);
  /** The days that the page has told of, by what has happened to the SIM card. */
  const offSince = useRef<{ deactivated?: number; blocked?: number }>({});

  const close = () => MC.close(modalKey);
  const stepBack = () => {
    page.current?.post('backPressed');
    page.current?.stepBack();
  };
  const wayBack = useBackThroughPage(stepBack, close);
  const goBack = () => (stage === 'loaded' ? wayBack.goBack() : close());
  const post = (text: string) => page.current?.post(text);
  useImperativeHandle(ref, () => ({ post, goBack }));

  const onBackPress = (): boolean => {
    // The overlay closes itself.
    if (stage !== 'loaded') return false;
    const { deactivated, blocked } = offSince.current;
    const days = deactivated ?? blocked;
    const showNotice = shopNeeds.get('showSimDeactivatedPopup');
    if (days !== undefined && showNotice) {
      showNotice(days, deactivated === undefined);
      return true;
    }
    goBack();
    config.onWVClose?.();
    return true;
  };
  useOverlayBackKey(onBackPress);

  const messages: PageMessages = {
    hideCloseIcon: () => setCloseBtn(false),
    showCloseIcon: () => setCloseBtn(true),
    closeWV: close,
    'load-login': close,
    razorPayTransaction: taking(isRecord, (payment) => {
      if (!isOwnSite(webViewURL)) return;
      // The checkout looks itself at what has come.
      const onEnd = config.close ?? stepBack;
      const close: PaymentRecord['close'] = (...ending) => {
        // The page still waits for the payment that is under way.
        if (ending[2] !== 'busy') onEnd(...ending);
      };
      const record = { ...payment, close } as unknown as PaymentRecord;
      EE.emitEvent(EVENT_TYPES.RAZORPAY_INIT, record);
    }),
    simDeactivated: taking(sim, ({ daysLeft }) => {
      offSince.current.deactivated = daysLeft;
    }),
    simBlocked: taking(sim, ({ daysLeft }) => {
      offSince.current.blocked = daysLeft;
    }),
  };

  return (
    <View style={styles.window}>
      {stage === 'failed' ? (
        <PageFailure
          onRetry={() => {
            setStage('loading');
            setCloseBtn(showCloseBtn);
          }}
        >
          <Icon name="nointerneticon" size={200} color={theme.TextSecondary} />
          <Text style={styles.text}>
            {`${getLabel('SLOW_INTERNET')}\n${getLabel('CHECK_INTERNET')}`}
          </Text>
        </PageFailure>
      ) : (
        <PageView
          ref={page}
          uri={address}
          data={inject}
          isFresh
          onLoad={() => {
            setStage('loaded');
            if (showCloseBtn) setCloseBtn(true);
          }}
          onFail={() => {
            setStage('failed');
            setCloseBtn(true);
          }}
          onMove={wayBack.answered}
          onMessage={(text) => {
            wayBack.answered();
            hearPage(text, messages, config.messages);
          }}
        />
      )}
      {stage === 'loading' && (
        <View style={styles.loading}>
          <Spinner color={theme.Primary} size={platform.isAndroid ? 'large' : 'small'} />
        </View>
      )}
      {hasCloseBtn && (
        <Touchable
          accessibilityLabel={getLabel('CLOSE_VIEW')}
          onPress={() => {
            config.onWVClose?.();
            close();
          }}
          style={styles.close}
        >
          <Icon name="cancel" size={16} color={theme.TextPrimary} />
        </Touchable>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    window: { flex: 1, backgroundColor: theme.Background },
    text: { ...Typography.l, textAlign: 'center' },
    loading: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      pointerEvents: 'none',
    },
    close: {
      position: 'absolute',
      top: 44,
      right: 20,
      alignItems: 'center',
      justifyContent: 'center',
      width: 44,
      height: 44,
      borderRadius: 22,
      backgroundColor: theme.CardPrimary,
      boxShadow: '0 2px 8px #00000040',
    },
  });
