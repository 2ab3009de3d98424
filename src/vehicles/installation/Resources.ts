import type { Answer } from '../../net';
import { Realm, type Values } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { fetchPictures, fetchResources, type GuidePicture, picturesIn } from './api';

export type GuidedVehicle = Pick<Values<'Bikes'>, 'mk' | 'md' | 'typ'> &
  Partial<Pick<Values<'Bikes'>, 'hwtyp' | 'did'>> & { wiredConf?: number };

const modelOf = (vehicle?: GuidedVehicle) => ({
  vmid: vehicle?.mk,
  vmo: vehicle?.md,
  vtyp: vehicle?.typ,
});

function queryOf(vehicle?: GuidedVehicle) {
  const device = Realm.objectForPrimaryKey('Device', vehicle?.did);
  return {
    ...modelOf(vehicle),
    hwtyp: vehicle?.hwtyp,
    wiredConf: vehicle?.wiredConf || device?.wiredConf || undefined,
    pid: device?.pid || undefined,
  };
}

interface Guide {
  /** The files of what is said, by what it is about. */
  fnms?: Readonly<Record<string, string>>;
  audUrl?: string;
  vidId?: string;
  dUrl?: string;
  manual?: string;
  pictures: readonly GuidePicture[];
}

/** What explains the installation: speech, a video, a manual, pictures; always of one vehicle. */
export class Resources {
  currAudio?: string;
  private guide?: Guide;
  /** Whom the guide is for, and who is being asked about. */
  private known = '';
  private isStale = true;
  private loading?: { about: string; end: Promise<boolean> };

  /** Fetches what there is for a vehicle, unless it is here; false when it did not come. */
  load(vehicle?: GuidedVehicle): Promise<boolean> {
    const query = queryOf(vehicle);
    const about = JSON.stringify(query);
    if (!this.isStale && this.known === about && this.guide?.vidId) return Promise.resolve(true);
    if (this.loading?.about === about) return this.loading.end;
    // Nothing is better than what explains another tracker.
    if (this.known !== about) this.guide = undefined;
    const end: Promise<boolean> = fetchResources(query).then((answer) => {
      // The question about another vehicle came later, and counts.
      if (this.loading?.end !== end) return this.loading?.end ?? false;
      this.loading = undefined;
      if (!answer.ok) return false;
      const { instImages, ...guide } = answer.data;
      this.guide = { ...guide, pictures: picturesIn(instImages) };
      this.known = about;
      this.isStale = false;
      return true;
    });
    this.loading = { about, end };
    return end;
  }

  /** The vehicles may have changed; whoever explains another one at the moment is left alone. */
  renew(): void {
    this.isStale = true;
    const vehicle = selectedVehicle()?.toJSON();
    const isForOther = this.known !== '' && this.known !== JSON.stringify(queryOf(vehicle));
    if (vehicle?.did && !this.loading && !isForOther) this.load(vehicle);
  }

  get manual(): string | undefined {
    const { dUrl, manual } = this.guide ?? {};
    return dUrl && manual && `${dUrl}/${manual}`;
  }

  get video(): string | undefined {
    return this.guide?.vidId;
  }

  /** The address of what is said about something; absent when nothing is. */
  audio(key: string, language?: string): string | undefined {
    const folder =
      language ?? Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_AUDIO_LANG) ?? 'English';
    const { audUrl, fnms } = this.guide ?? {};
    const file = fnms?.[key];
    this.currAudio = audUrl && file && encodeURI(`${audUrl}/${folder}/${file}`);
    return this.currAudio;
  }

  async pictures(vehicle: GuidedVehicle): Promise<Answer<readonly GuidePicture[]>> {
    const isKnown = this.known === JSON.stringify(queryOf(vehicle));
    if (isKnown && this.guide?.pictures.length) return { ok: true, data: this.guide.pictures };
    const answer = await fetchPictures(modelOf(vehicle));
    return answer.ok ? { ok: true, data: picturesIn(answer.data) } : answer;
  }
}
