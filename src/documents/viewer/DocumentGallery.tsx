import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../base/services';
import { useRows } from '../../ui/hooks';
import { useNavigation } from '../../ui/navigation';
import { Card } from '../folder/Card';
import { documentCard } from '../folder/cards';
import { getLogName } from '../form/layouts';

/** All documents of the user's own, two in a row. */
export function DocumentGallery() {
  const { navigate } = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const width = useWindowDimensions().width * 0.4;
  const documents = [...useRows('Documents')].filter(({ vid }) => !vid);
  const open = (idx: number, type: number) => {
    const { document_folder } = CL.analyticsEvents.button_click;
    CL.logCustom(`${document_folder}_${getLogName({ type })}_tap_view_glry_crd`);
    navigate('ViewDocument', { idx, document: true });
  };
  const size = { width, height: width / 1.5 };
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
      {documents.map((document) => {
        const { idx, type } = document;
        const { title, img, icon } = documentCard(type, document);
        return (
          <Card
            key={idx}
            size={size}
            image={img}
            icon={icon}
            label={title}
            onPress={() => open(idx, type)}
          />
        );
      })}
      {documents.length % 2 ? <View style={{ width }} /> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: 24,
    paddingTop: 24,
  },
});
