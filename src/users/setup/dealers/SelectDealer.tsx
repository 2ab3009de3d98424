/*
 * Fetches the dealers for a make and shows them as a radio list in an overlay. The page holds the
 * chosen id itself, and each row is merely told whether it is the chosen one. Tapping a row only
 * moves the mark; the button at the bottom hands the id to onChoose. Linking the dealer and
 * closing the overlay afterwards are left to the caller, while the back press closes it here.
 */
import { useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { MC } from '../../../base/services';
import { getLabel } from '../../../store/labels';
import { useFetched } from '../../../ui/hooks';
import { Button, Fetched, getDPAlternate, Icon, Text, Touchable } from '../../../ui/kit';
import { OverlayPage } from '../../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { type Dealer, getDealers } from './api';

/**
 * The back press closes the overlay by this name, so it has to be opened under the same one.
 */
export const SELECT_DEALER = 'SelectDealer';
/**
 * Side of a dealer's picture, shared with the drawn alternative so that the names line up in both
 * kinds of row. As a radius it exceeds half the side, 35, which makes the picture round.
 */
const PICTURE = 70;

interface DealerRowProps {
  dealer: Dealer;
  /** Where the pictures lie. */
  pictures: string | undefined;
  isChosen: boolean;
  onPress: () => void;
}

function DealerRow({ dealer, pictures, isChosen, onPress }: DealerRowProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { name, atchmnt, address } = dealer;
  // A dealer with no picture file gets one drawn from the first letter of the name. Missing parts
  // of the address drop out together with their comma: area null and city Jaipur give just Jaipur.
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={name}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.row, isChosen && styles.chosen]}
    >
      {atchmnt ? (
        <Image source={{ uri: `${pictures}/${atchmnt}` }} style={styles.picture} />
      ) : (
        getDPAlternate(theme, name.slice(0, 1), PICTURE, 28)
      )}
      <View style={styles.words}>
        <Text style={Typography.l}>{name}</Text>
        <Text style={styles.address}>
          {[address?.area, address?.city].filter(Boolean).join(', ')}
        </Text>
      </View>
      <Icon
        name={isChosen ? 'radio-on' : 'radio-off'}
        size={20}
        color={isChosen ? theme.Primary : theme.TextSecondary}
      />
    </Touchable>
  );
}

interface Props {
  makeId: number | null | undefined;
  /**
   * Called on each press of the button, so the caller has to cope with a second press while the
   * first is still being dealt with.
   */
  onChoose: (dealerId: number) => void;
}

/** The dealers of a make in the user's city, to choose one from. */
export function SelectDealer({ makeId, onChoose }: Props) {
  const { styles } = useTheme(makeStyles);
  // An undefined make becomes null, the one form of no make that getDealers accepts.
  const found = useFetched(getDealers, makeId ?? null);
  // Undefined until a row is tapped, which keeps the button disabled. The checks compare with
  // undefined and not for truth, so an id of 0 would count as a choice.
  const [chosen, setChosen] = useState<number>();
  // An answer without a list is shown as zero dealers. FlatList renders its rows again only when
  // its own props change, so extraData has to carry the choice; without it the radio mark would
  // stay where it was.
  return (
    <OverlayPage title={getLabel('MAP_DLR')} onBackPress={() => MC.close(SELECT_DEALER)}>
      <Fetched of={found}>
        {({ dealers = [], file_atchmnt_url }) => (
          <>
            <Text style={styles.count}>
              {getLabel(dealers.length === 1 ? 'DLRS_FOUND' : 'DLRS_FND', dealers.length)}
            </Text>
            <FlatList
              data={dealers}
              extraData={chosen}
              keyExtractor={({ idx }) => String(idx)}
              renderItem={({ item }) => (
                <DealerRow
                  dealer={item}
                  pictures={file_atchmnt_url}
                  isChosen={item.idx === chosen}
                  onPress={() => setChosen(item.idx)}
                />
              )}
            />
          </>
        )}
      </Fetched>
      <Button
        title={getLabel('MAP_DLR')}
        disabled={chosen === undefined}
        onPress={() => chosen !== undefined && onChoose(chosen)}
        containerStyle={styles.button}
      />
    </OverlayPage>
  );
}

/**
 * The words take up the free width, which pushes the radio icon to the right edge of each row.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    count: { ...Typography.m, ...Typography.bold, padding: 16 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
    chosen: { backgroundColor: theme.OptionSelectBackground },
    picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE },
    words: { flex: 1, gap: 4 },
    address: { ...Typography.m, color: theme.TextSecondary },
    button: { padding: 16 },
  });
