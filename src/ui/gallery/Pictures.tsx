import { View } from 'react-native';
import * as moving from '../pictures/moving';
import { THEMES, useTheme } from '../theme';
import { type PictureSample, pictureSamples } from './pictureSamples';
import { row } from './samples';

/** Moving ones would keep the whole page busy. */
const isStill = ({ name }: PictureSample) => !(name in moving) && name !== 'TetheringStatus';

/**
 * Every still picture, small; the sheet of tools/pictures-sheet.ts shows all, as large as screens do.
 */
export function Pictures() {
  const { isDarkTheme } = useTheme();
  return (
    <View style={row}>
      {pictureSamples(isDarkTheme ? THEMES.AMBER : THEMES.OCEAN)
        .filter(isStill)
        .map(({ name, Picture, samples: [first] }) => (
          <Picture key={name} {...first} width={64} height={48} accessibilityLabel={name} />
        ))}
    </View>
  );
}
