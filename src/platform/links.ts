import { Linking } from 'react-native';
import { alertDialog, CL } from '../base/services';
import { settings } from '../base/settings';
import { NativeBL, platform, updatesItself } from '../host';
import { GetUrl } from '../host/address';
import { AppConfig } from '../host/config';
import { getLabel } from '../store/labels';

/** Hands an address to whatever the phone opens it with. */
export function openAddress(address: string): void {
  Linking.openURL(address).catch((error) => CL.logException('No application opens a link', error));
}

export function openDialer(number: string | null | undefined): void {
  if (!number) throw new Error('Phone number missing');
  openAddress(`${platform.isAndroid ? 'tel' : 'telprompt'}:${number}`);
}

/** Opens a chat with a number, in which a message is ready to be sent. */
export function openChat(number: string, message = ''): void {
  const text = message && `?text=${encodeURIComponent(message)}`;
  openAddress(settings.whatsappChat + number.replace(/\D/g, '') + text);
}

/** Shows a place, given as latitude and longitude; anything else is no place. */
export function openInGoogleMaps(place: readonly number[]): void {
  if (place.length !== 2) return;
  const [latitude, longitude] = place.map((degrees) => Number(degrees.toFixed(6)));
  openAddress(`${settings.mapSearch}?api=1&query=${latitude},${longitude}`);
}

/** An address from the settings; those of the service's own site are but paths. */
export const settledAddress = (address: string): string =>
  address.startsWith('/') ? GetUrl(AppConfig.siteUrl, address) : address;

export const getYouTubeThumbnail = (videoId: string): string =>
  `${settledAddress(settings.videoPictures)}${videoId}/hqdefault.jpg`;

/** Offers the update from the store: in the application itself where the phone can, else by a link. */
export function handleAppUpdate({ msg, url }: { msg: string; url: string }): void {
  if (updatesItself()) {
    NativeBL.checkForAppUpdate(false);
    return;
  }
  alertDialog({
    title: getLabel('UPDATE_AVAILABLE'),
    body: { text: msg },
    dismissable: true,
    butConfig: {
      mkey: 'appVersion',
      buttons: [{ title: getLabel('UPDATE_BTN'), positive: true, onPress: () => openAddress(url) }],
    },
  });
}
