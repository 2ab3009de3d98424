import { useEffect } from 'react';
import { platform } from '../../host';
import { BackButton, container, Stack, type StackTable, useNavigation } from '../../ui/navigation';

const PAGES: StackTable = {
  HelpScreen: { label: 'HELP_HEADER' },
  MyIssues: { label: 'MY_ISSUES' },
  WebWindow: {},
};
const WITHOUT_HEADERS: StackTable = { HelpScreen: {}, MyIssues: {}, WebWindow: {} };

/** All about help. On iOS the header around it stays, and its arrow leads back within. */
export function HelpAndIssueStack() {
  const { setOptions } = useNavigation();
  useEffect(() => {
    if (platform.isAndroid) return;
    setOptions({ headerLeft: () => <BackButton onPress={() => container.goBack()} /> });
  }, [setOptions]);
  return <Stack table={platform.isAndroid ? PAGES : WITHOUT_HEADERS} />;
}
