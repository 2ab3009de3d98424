import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { showToast } from '../../../host';
import { didWork } from '../../../net';
import { getLabel, Realm, type Row } from '../../../store';
import type { GlyphName } from '../../../store/constants';
import { selectedVehicle } from '../../../store/selected';
import { useTables } from '../../../ui/hooks';
import { Icon, Loader, Text, Touchable } from '../../../ui/kit';
import { useLeaveWhen, useParams } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { saveChannels } from './api';

/** App notification, text message, call, e-mail and WhatsApp, by their ids. */
const GLYPHS: Readonly<Record<number, GlyphName>> = {
  1: 'appnotif',
  2: 'sms',
  3: 'phone',
  4: 'email',
  5: 'whatsapp',
};
const PHONE = 3;

const deviceOf = (vehicleId: number) =>
  Realm.objects('Device').filtered('vid == $0', vehicleId).at(0);

/** Turns a channel over. The server gets all channels of this kind of notification. */
async function turn(vehicleId: number, kind: Row<'NS'>, channel: Row<'NSopt'>): Promise<void> {
  const device = deviceOf(vehicleId);
  if (!device) return;
  const [kindId, channelId, isOn] = [kind.idx, channel.idx, !channel.val];
  const channels = Object.fromEntries(kind.opt.map(({ idx, val }) => [idx, val]));
  const answer = await saveChannels(device.idx, kindId, { ...channels, [channelId]: isOn });
  if (!didWork(answer)) return;
  // The rows may have been replaced meanwhile by others from the server.
  const byId = (id: number) => (row: { idx: number }) => row.idx === id;
  const stored = deviceOf(vehicleId)?.ns.find(byId(kindId))?.opt.find(byId(channelId));
  const isStored = Realm.write(() => {
    if (stored) stored.val = isOn;
  });
  if (!isStored) showToast(getLabel('SOMETHING_WRONG'), true);
}

interface KindProps {
  kind: Row<'NS'>;
  onTurn: (channel: Row<'NSopt'>) => void;
}

/** One kind of notification with the channels that it can come on. */
function Kind({ kind, onTurn }: KindProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.kind}>
      <Text accessibilityRole="header" style={styles.title}>
        {kind.nm}
      </Text>
      <Text style={styles.desc}>{kind.desc}</Text>
      {kind.opt.map((channel) => (
        <Touchable
          key={channel.idx}
          accessibilityRole="checkbox"
          aria-checked={channel.val}
          onPress={() => onTurn(channel)}
          style={styles.channel}
        >
          <View style={styles.glyph}>
            <Icon
              name={GLYPHS[channel.idx] ?? 'appnotif'}
              size={channel.idx === PHONE ? 20 : 16}
              color={theme.TextSecondary}
            />
          </View>
          <Text style={styles.name}>{channel.nm}</Text>
          <Icon name={channel.val ? 'tickbox' : 'untick'} size={20} color={theme.Primary} />
        </Touchable>
      ))}
    </View>
  );
}

/** On which ways the user hears of what a vehicle's tracker reports. */
export function NotifChoices() {
  const { theme, styles } = useTheme(makeStyles);
  const { vehicle = selectedVehicle() } = useParams<'NotifChoices'>();
  const vehicleId = vehicle?.idx ?? 0;
  const [isSaving, setSaving] = useState(false);
  useTables('Bikes', 'Device', 'NS', 'NSopt');
  useLeaveWhen(!Realm.objectForPrimaryKey('Bikes', vehicleId));
  const kinds = deviceOf(vehicleId)?.ns ?? [];
  const save = async (kind: Row<'NS'>, channel: Row<'NSopt'>) => {
    setSaving(true);
    await turn(vehicleId, kind, channel);
    setSaving(false);
  };
  return (
    <View style={styles.page}>
      <ScrollView>
        {kinds.length === 0 && <Text style={styles.none}>{getLabel('NO_NOTIF_CHOICES')}</Text>}
        {kinds.map((kind, i) => (
          <View key={kind.idx} style={i > 0 && styles.next}>
            <Kind kind={kind} onTurn={(channel) => save(kind, channel)} />
          </View>
        ))}
      </ScrollView>
      {isSaving && <Loader color={theme.Primary} />}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    none: { ...Typography.m, margin: 32, textAlign: 'center', color: theme.TextSecondary },
    kind: { padding: 16 },
    next: { borderTopWidth: 1, borderTopColor: theme.BorderSeptenary },
    title: { ...Typography.l, ...Typography.bold },
    desc: { ...Typography.s, marginTop: 4, marginBottom: 8, color: theme.TextSecondary },
    channel: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
    glyph: { width: 24, alignItems: 'center' },
    name: { ...Typography.m, flex: 1 },
  });
