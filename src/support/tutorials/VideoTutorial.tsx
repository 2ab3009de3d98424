/*
 * Fetches the tutorials, groups them by category and lists the categories as rows that can be
 * pressed. A press hands the videos of that category to the VideoList page as route parameters, so
 * that page has nothing to fetch. Fetched stands between the answer and the rows, and gets the
 * text for an empty list.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { useFetched } from '../../ui/hooks';
import { Fetched, Icon, Text, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { cardRow, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Devices } from '../../vehicles';
import { categoriesOf } from './rules';

/**
 * A failed answer is passed on untouched, so its details still reach the page; a good one is
 * copied with its data replaced by the categories. Being outside the component, the function stays
 * the same one from render to render.
 */
const fetchCategories = async () => {
  const answer = await Devices.instance.getVideoTutorial();
  return answer.ok ? { ...answer, data: categoriesOf(answer.data) } : answer;
};

/** The videos that show how things are done, by what they are about. */
export function VideoTutorial() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const categories = useFetched(fetchCategories);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Fetched of={categories} none={getLabel('NO_VIDEOS')}>
        {(known) =>
          known.map(({ place, name, videos }) => (
            <Touchable
              key={place}
              onPress={() => navigate('VideoList', { videos })}
              style={styles.category}
            >
              <View style={styles.place}>
                <Text style={styles.number}>{place}</Text>
              </View>
              <Text style={styles.name}>{name}</Text>
              <Icon name="arrsmallright" size={14} color={theme.Primary} />
            </Touchable>
          ))
        }
      </Fetched>
    </ScrollView>
  );
}

/**
 * The name takes the free width and so pushes the arrow to the far edge.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flexGrow: 1, gap: 12, padding: 16 },
    category: cardRow(theme),
    place: {
      alignItems: 'center',
      minWidth: 28,
      paddingVertical: 4,
      borderWidth: 1,
      borderRadius: 6,
      borderColor: theme.TextSecondary,
    },
    number: { ...Typography.m, color: theme.TextSecondary },
    name: { ...Typography.l, ...Typography.bold, flex: 1 },
  });
