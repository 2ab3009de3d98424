import { GetUrl, withQuery } from '../../host/address';
import { AppConfig } from '../../host/config';
import { currentUser, selectedVehicle } from '../../store/selected';

/** A page of the dealers' part of the site, told who opens it, and for which vehicle. */
export function dealerPage(path = '', more: Readonly<Record<string, string>> = {}): string {
  const user = currentUser();
  const vehicle = selectedVehicle();
  const about = {
    vid: vehicle?.idx,
    sid: user?.sid,
    cid: user?.cid,
    sname: user?.sName,
    cname: user?.cName,
    mk: vehicle?.mk,
    md: vehicle?.md,
    vmk: vehicle?.vmk,
    mo: vehicle?.mo,
    reg: vehicle?.reg,
    ...more,
  };
  const parts = Object.entries(about).map(
    ([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`,
  );
  return withQuery(GetUrl(AppConfig.siteUrl, `/dealerconnect${path}`), ...parts);
}
