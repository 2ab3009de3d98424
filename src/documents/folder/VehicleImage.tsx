import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CL, MC } from '../../base/services';
import { didWork } from '../../net';
import { getLabel, type Values } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { showWorkDialog } from '../../ui/dialogs';
import { useKeyValue } from '../../ui/hooks';
import { Icon, Spinner, Text, Touchable, touchableBackground } from '../../ui/kit';
import { OverlayPage } from '../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { showUploaderSheet } from '../../ui/uploader';
import { photoPinOf, Vehicles } from '../../vehicles';
import { HeaderOptions } from './HeaderOptions';

const WHOLE = 'vehicleImage';

const hideImageModal = (): void => MC.close(WHOLE);

interface Actions {
  onEdit: () => void;
  onDelete: () => void;
}

const Waiting = () => {
  const { theme } = useTheme();
  return (
    <View style={styles.veil}>
      <Spinner size="small" color={theme.Primary} />
    </View>
  );
};

/** Shows the photo as large as the window allows. Without actions it waits for the next photo. */
const showImageModal = (image: string, actions?: Actions): void => {
  const view = {
    key: WHOLE,
    style: { padding: 0 },
    content: (
      <OverlayPage
        title={<View style={styles.options}>{actions && <HeaderOptions {...actions} />}</View>}
        onBackPress={hideImageModal}
      >
        <Image
          accessibilityLabel={getLabel('VEHICLE_IMAGE')}
          source={{ uri: image }}
          resizeMode="contain"
          style={styles.whole}
        />
        {!actions && <Waiting />}
      </OverlayPage>
    ),
  };
  if (actions) MC.open(view);
  else MC.update(view);
};

/** A vehicle's photo, which can be changed here, or an invitation to add one. */
export function VehicleImage({ selected }: { selected: Values<'Bikes'> }) {
  const { theme, styles: own } = useTheme(makeStyles);
  const [isUploading, setUploading] = useState(false);
  const { idx, img } = selected;
  useKeyValue(REALM_KEY_VALUE_KEYS.CACHED_VEH(idx));
  const { uri } = photoPinOf(selected);
  const events = CL.analyticsEvents.button_click;

  const replace = () =>
    showUploaderSheet(getLabel('UPLOAD_IMAGE'), { camera: true, gallery: true }, async (photo) => {
      setUploading(true);
      if (uri) showImageModal(uri);
      didWork(await Vehicles.instance.updateVehicleImage(idx, photo));
      setUploading(false);
      hideImageModal();
    });
  const remove = () =>
    showWorkDialog({
      mkey: 'removeImage',
      title: getLabel('REMOVE_VEHICLE_IMAGE'),
      text: getLabel('CONFIRM_DELETE_IMAGE'),
      yes: getLabel('REMOVE_BUTTON'),
      async work() {
        const isGone = didWork(await Vehicles.instance.updateVehicleImage(idx));
        if (isGone) hideImageModal();
        return isGone;
      },
    });
  const press = () => {
    CL.logCustom(events.document_vehicle_card);
    if (!img || !uri) return replace();
    showImageModal(uri, {
      onEdit: () => {
        CL.logCustom(events.document_vehicle_edit);
        replace();
      },
      onDelete: () => {
        CL.logCustom(events.document_vehicle_delete);
        remove();
      },
    });
  };
  return (
    <Touchable
      accessibilityLabel={getLabel('VEHICLE_IMAGE')}
      disabled={isUploading}
      onPress={press}
      ripple={touchableBackground(theme.Secondary)}
      style={own.card}
    >
      {img && uri ? (
        <Image source={{ uri }} style={StyleSheet.absoluteFill} />
      ) : (
        <>
          <Icon name="new-image" size={20} color={theme.DisabledTertiary} />
          <Text numberOfLines={1} style={own.text}>
            {getLabel('VEHICLE_IMAGE')}
          </Text>
        </>
      )}
      {isUploading && <Waiting />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  options: { flex: 1, alignItems: 'flex-end' },
  whole: { flex: 1, marginVertical: 16 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000080',
    // The way back stays open.
    pointerEvents: 'none',
  },
});

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 2,
      width: 90,
      overflow: 'hidden',
      borderRadius: 4,
      backgroundColor: theme.CardSenary,
    },
    text: { ...Typography.xs, color: theme.TextSecondary },
  });
