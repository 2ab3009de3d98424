/*
 * Lists the live shares that the user has received as cards, and hands the pressed one to the
 * opener from useShareLink as a share of kind 'live'. The rows are read again on each render, and
 * useTables ties the renders to the table that holds them. With no shares, the notice of the
 * received page takes the place of the list.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { isTwoWheeler } from '../../../store/constants';
import { pictureAddress } from '../../../store/constants/pictures';
import { useTables } from '../../../ui/hooks';
import { Icon, Text, TouchableScale } from '../../../ui/kit';
import { cardRow, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { sharedWithUser } from '../../sharing/running';
import { connectSharing } from './connectSharing';
import { NothingReceived } from './ReceivedShares';
import { useShareLink } from './useShareLink';

/**
 * There are two pictures in all: a type that isTwoWheeler denies gets the car.
 */
const pictureOf = (type: number | null | undefined) =>
  pictureAddress(isTwoWheeler(type) ? 'bikeIconShared' : 'carIconShared');

/** Where others are now, for somebody without a live map; links to shares lead here, too. */
export function SharedFree() {
  const { theme, styles } = useTheme(makeStyles);
  useTables('TlLocationShare');
  // This and the other hooks must stay above the early return, since React needs the same hooks on
  // every render and the list may go from empty to filled.
  useState(connectSharing);
  const open = useShareLink();
  // Reversed, so that the newest share comes first.
  const shares = sharedWithUser().reverse();
  if (!shares.length) return <NothingReceived />;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {shares.map((share) => (
        <TouchableScale
          key={share.tkn}
          activeScale={0.99}
          onPress={() => open({ kind: 'live', share })}
          style={styles.card}
        >
          <Image
            source={{ uri: pictureOf(share.vtyp) }}
            resizeMode="contain"
            style={styles.picture}
          />
          <View style={styles.texts}>
            <Text style={styles.title}>
              {`${share.fn || share.shareUh || ''}'s ${share.sBikeMo ?? ''}`}
            </Text>
            <Text style={styles.small}>{share.sBikeReg}</Text>
          </View>
          <Icon name="arrsmallright" size={10} color={theme.TextSecondary} />
        </TouchableScale>
      ))}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { gap: 12, padding: 16 },
    card: cardRow(theme),
    picture: { width: 30, height: 40 },
    texts: { flex: 1, gap: 4 },
    title: { ...Typography.m, ...Typography.bold, color: theme.TextPrimary },
    small: { ...Typography.m, color: theme.TextSecondary },
  });
