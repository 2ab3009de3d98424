import { RESTART } from '../../base/services';
import { isRecord } from '../../base/shapes';
import { untilLoaded } from '../../base/untilLoaded';
import { EB, takesScripts } from '../../host';
import { AppConfig } from '../../host/config';
import { GetUrl, net } from '../http';
import { getParsedResponse } from '../requests/replies';

const { source, prodId, version, jsv } = AppConfig;

/** The finished request, whatever has become of it. */
const get = (url: string) =>
  new Promise<XMLHttpRequest>((resolve) => {
    net.GetRequest(url, (reply) => resolve(reply as XMLHttpRequest));
  });

/** A number, also when it comes as text. */
const numberOf = (value: unknown): number =>
  typeof value === 'number' || typeof value === 'string' ? Number(value) : Number.NaN;

/** Fetches newer scripts for this version of the application and has the host install them. */
export class ScriptUpdates {
  /** What this run has fetched or is fetching; the phone has it, or does not want it. */
  private readonly fetched = new Set<number>();
  private restartsWhenInstalled = false;

  /** Asks for a newer script, which is to run as soon as it is installed. */
  async check(): Promise<void> {
    const query = `os=${source}&app=${version}&js=${jsv}&prodId=${prodId}`;
    const reply = await get(GetUrl(AppConfig.glHost, `/gl/app/app/chkjsup?${query}`));
    if (reply.status !== 200) return;
    const answer = getParsedResponse<{ data?: unknown }>(reply, 'Exception in WS::chkjsup -');
    await this.fetch(answer?.data, true);
  }

  async fetch(offer: unknown, restarts = false): Promise<void> {
    if (!takesScripts || !isRecord(offer) || numberOf(offer.appver) !== version) return;
    const jsver = numberOf(offer.jsver);
    if (!(jsver > jsv)) return;
    this.restartsWhenInstalled = restarts;
    if (this.fetched.has(jsver)) return;
    this.fetched.add(jsver);
    const path = `/mobileapp/${source}.p.${prodId}.a.${version}.j.${jsver}.js`;
    const download = await get(GetUrl(AppConfig.resHost, path));
    if (download.status !== 200) {
      this.fetched.delete(jsver);
      return;
    }
    // Few starts of the application need to check signatures.
    const { isGenuine } = await untilLoaded(() => import('./isGenuine'));
    if (!(await isGenuine(download, [source, prodId, version, jsver]))) return;
    EB.sendMessageToNative({ action: 'jsup', d: download.response, v: String(jsver) });
  }

  onInstalled(): void {
    if (this.restartsWhenInstalled) RESTART();
  }
}
