import type { RefObject } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MC } from '../../base/services';
import { OverlayPage, useOverlayBackKey } from '../../ui/overlay';
import { useTheme } from '../../ui/theme';
import { CommonWebView, type CommonWebViewProps, type WebViewHandle } from './CommonWebView';

export interface SitePageProps extends Omit<CommonWebViewProps, 'ref'> {
  view: RefObject<WebViewHandle | null>;
  /** Without one the page fills the screen alone. */
  title?: string;
  /** What closes the page at once, in place of a step back within it. */
  closedBy?: { arrow?: boolean; backKey?: boolean };
}

/** A page of the site as an overlay, below a header when it has a title. */
export function SitePage({ view, title, closedBy = {}, ...page }: SitePageProps) {
  const { modalKey } = page;
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const close = () => MC.close(modalKey);
  // The web view has registered its own handler before, so this one is asked first.
  useOverlayBackKey(() => {
    close();
    return true;
  }, closedBy.backKey ?? false);

  const content = <CommonWebView ref={view} {...page} />;
  if (!title) {
    return (
      <View style={{ flex: 1, paddingBottom: bottom, backgroundColor: theme.Background }}>
        {content}
      </View>
    );
  }
  return (
    <OverlayPage title={title} onBackPress={closedBy.arrow ? close : () => view.current?.goBack()}>
      {content}
    </OverlayPage>
  );
}
