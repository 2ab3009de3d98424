import { Fetched, Text } from '../kit';
import { OverspeedSVG } from '../pictures';
import { useTheme } from '../theme';

/** What a page shows of a question to the servers. */
export function Answers() {
  const { theme, isDarkTheme } = useTheme();
  const picture = <OverspeedSVG isDarkTheme={isDarkTheme} theme={theme} />;
  const again = () => {};
  return [
    { isAsking: true },
    { failure: 'We can’t reach Tarvo right now. Please try again in a moment.', again },
    { data: [] },
    { data: ['Kesar LX', 'Sawai 350'] },
  ].map((answer, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: an answer is its place
    <Fetched key={index} of={answer} none="No speed alerts yet" picture={picture}>
      {(vehicles) => <Text>{vehicles.join(', ')}</Text>}
    </Fetched>
  ));
}
