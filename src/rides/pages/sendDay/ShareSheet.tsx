/*
 * Shows the sheet from which a day is sent, as a picture alone or with a link. The share is read
 * from the store through shareOf at each drawing; the sheet itself holds the title, the mode and
 * what the card and the praise have reported. The button leads to press, which hands on an
 * existing share or asks for a new one, and handOn gives the drawn card to the share menu. Events
 * about an ended share can set the title back.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type Svg from 'react-native-svg';
import { useEvents } from '../../../base/bus';
import type { GlyphName } from '../../../base/glyphs';
import { CL } from '../../../base/services';
import { getLabel, type LabelKey } from '../../../store';
import { currentUser } from '../../../store/selected';
import { useTables } from '../../../ui/hooks';
import { Button, Icon, PrimaryTextInput, Text, Touchable } from '../../../ui/kit';
import { showBottomSheet } from '../../../ui/sheet';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { isStillShared } from '../../sharing/ended';
import { useAskedShare } from '../../sharing/useAskedShare';
import { isTracked } from '../day/rides';
import { type DayShare, type OpenedDay, shareOf, startShare } from './dayShare';
import { openShareMenu, type RideWords } from './handOn';
import { ImageSharing } from './ImageSharing';
import type { CardFigures, Praise } from './praise';

interface DaySheetProps {
  day: OpenedDay;
  /** By which the phone knows it. */
  sdt: number;
  /** What the day is called unless the user says more. */
  dayTitle: string;
  figures: CardFigures;
  /** It may take a moment. */
  praise?: Promise<Praise>;
  /** The picture that the sheet had before. */
  keptPicture?: string;
  onPicture: (picture: string | undefined) => void;
}

export const SHARE_SHEET = 'shareDailyRide';

const MODES: readonly { title: LabelKey; icon: GlyphName; hasLink: boolean }[] = [
  { title: 'IMG_TEXT', icon: 'image', hasLink: false },
  { title: 'VID_LINK', icon: 'link', hasLink: true },
];

/**
 * The message has the link on a line of its own, after the title in quotation marks. Without a
 * tracker, its start is the same in all languages.
 */
const wordsFor = ({ vehicle }: OpenedDay, title: string, link: string): RideWords => {
  const isByTracker = isTracked(vehicle);
  const start = isByTracker ? getLabel('VIEW_RIDE_OF', currentUser()?.fn ?? '') : 'Tarvo Vessa ->';
  return {
    title: getLabel('RIDE_SHARE_LINK', isByTracker ? 'Tarvo' : 'Tarvo Vessa'),
    message: `${start} "${title}"\n${link}`,
    link,
  };
};

function DaySheet({ day, sdt, dayTitle, figures, praise, keptPicture, onPicture }: DaySheetProps) {
  const { theme, styles } = useTheme(makeStyles);
  // shareOf below reads these two tables but does not watch them, so the sheet has to be drawn
  // again when their rows change.
  useTables('TlLocationShare', 'RideShare');
  const share = shareOf(day);
  // A share without a title has an empty one, so || and not ?? is needed to fall back to dayTitle.
  // Only the first drawing counts; later changes go through setTitle.
  const [title, setTitle] = useState(share?.title || dayTitle);
  const [earned, setEarned] = useState<Praise>({});
  // The card is drawn without praise until the promise is fulfilled, and stays so if it fails. The
  // promise must be the same at each drawing, or the effect runs again.
  useEffect(() => {
    praise?.then(setEarned, (error) => CL.logException('praise of a day', error));
  }, [praise]);
  const [hasLink, setHasLink] = useState(false);
  const [isUntitled, setUntitled] = useState(false);
  const card = useRef<Svg>(null);
  // ImageSharing does not report a picture that it was given, so with a kept one the button has to
  // be enabled from the start.
  const [isDrawn, setDrawn] = useState(!!keptPicture);

  const handOn = ({ link }: DayShare) => {
    if (!card.current) return;
    openShareMenu(card.current, hasLink ? wordsFor(day, title, link) : undefined).catch((error) =>
      console.warn('Error capturing screenshot:', error),
    );
  };
  // startShare returns nothing, so a new share has to be looked up in the store. A function finds
  // the one of that moment, not the one of this drawing.
  const ask = useAskedShare(() => shareOf(day), handOn);
  const onChange = (change?: { vid?: number; share?: boolean }) => {
    // An event may come without a value, and one that leaves share undefined is no end: it has to
    // be false, and for this vehicle.
    const isEnd = change?.vid === day.vehicle.idx && change.share === false;
    // If another share of the vehicle has ended and shareOf still finds the one of this day, the
    // title stays as the user has typed it.
    if (isEnd && !shareOf(day)) setTitle(dayTitle);
  };
  useEvents({ TIMELINE_SHARING_STOP: onChange, SHARING_STATUS_CHANGED: onChange });

  const press = async () => {
    // Spaces alone are no title. The flag marks the field, which shows only with the link; a blank
    // title that stops a new share therefore switches to that mode as well.
    const isBlank = !title.trim();
    setUntitled(isBlank);
    // The picture alone leads nowhere.
    if (share && (!hasLink || (await isStillShared(share.tkn, true)))) handOn(share);
    else if (isBlank) setHasLink(true);
    else ask(() => startShare(day, title));
  };
  return (
    <View style={styles.sheet}>
      <View style={styles.panel}>
        <ImageSharing
          ref={card}
          vehicle={day.vehicle}
          sdt={sdt}
          sharingImg={keptPicture}
          setDefSharingImg={(picture) => {
            onPicture(picture);
            // This happens without a picture, too: a card with only its figures can still be sent.
            setDrawn(true);
          }}
          isSmall={hasLink}
          figures={figures}
          praise={earned}
        />
      </View>
      {hasLink && (
        <View style={styles.wide}>
          <PrimaryTextInput
            noLabel
            value={title}
            placeholder={getLabel('GIVE_RIDE_NM')}
            error={isUntitled}
            onChangeText={(text) => {
              setTitle(text);
              setUntitled(false);
            }}
          />
          <Text accessibilityLiveRegion="polite" style={[styles.hint, isUntitled && styles.error]}>
            {getLabel(isUntitled ? 'RIDE_NAME_MISSING' : 'RIDE_NM_EG')}
          </Text>
        </View>
      )}
      <View role="radiogroup" style={styles.modes}>
        {MODES.map((mode) => {
          const isChosen = mode.hasLink === hasLink;
          const color = isChosen ? theme.TextPrimary : theme.TextSecondary;
          return (
            <Touchable
              key={mode.title}
              role="radio"
              aria-checked={isChosen}
              onPress={() => setHasLink(mode.hasLink)}
              style={[styles.mode, isChosen && { borderColor: theme.Primary }]}
            >
              <Icon name={mode.icon} size={16} color={color} />
              <Text style={{ ...Typography.m, color }}>{getLabel(mode.title)}</Text>
            </Touchable>
          );
        })}
      </View>
      <Button
        title={getLabel('SHARE_TEXT')}
        disabled={!isDrawn}
        containerStyle={styles.wide}
        style={styles.share}
        prefix={<Icon name="startshare" size={18} color={theme.TextInverted} />}
        onPress={() => {
          CL.logCustom(CL.analyticsEvents.button_click.share_ride);
          press();
        }}
      />
      {hasLink && share && (
        <Touchable accessibilityRole="button" onPress={share.stop} style={styles.stop}>
          <Icon name="stopshare" size={16} color={theme.ErrorPrimary} />
          <Text style={styles.stopText}>{getLabel('UNSHARE_TEXT')}</Text>
        </Touchable>
      )}
    </View>
  );
}

export const openShareSheet = (props: DaySheetProps): void =>
  showBottomSheet({
    body: { renderable: <DaySheet {...props} /> },
    butConfig: { mkey: SHARE_SHEET },
  });

/**
 * Both modes have a border of the same width, so choosing one changes its colour and moves
 * nothing.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    sheet: { alignItems: 'center', gap: 16 },
    panel: { padding: 8, borderRadius: 16, backgroundColor: theme.CardSenary },
    wide: { alignSelf: 'stretch' },
    hint: { ...Typography.s, marginTop: 6, color: theme.TextSecondary },
    error: { color: theme.Error },
    modes: { alignSelf: 'stretch', flexDirection: 'row', gap: 12 },
    mode: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 44,
      paddingHorizontal: 8,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: theme.BorderPrimary,
    },
    share: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 48 },
    stop: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 44,
    },
    stopText: { ...Typography.m, ...Typography.bold, color: theme.ErrorPrimary },
  });
