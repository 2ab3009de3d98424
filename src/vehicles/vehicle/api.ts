import { ask, request } from '../../net';
import { getGenericParams } from '../../net/http/genericParams';

/** What the data plan of a SIM tracker costs, and an offer that adds a longer warranty. */
export interface SimPlans {
  plan?: { amt?: number };
  /** In rupees, the price without the offer, how much less that is in per cent, and for how long. */
  offer?: { toPay?: number; mrp?: number; off?: number; month?: number };
}

export const fetchSimPlans = (vid: number, hwtyp: number | null) =>
  request<SimPlans | undefined>({
    role: 'qemHost',
    path: '/crm/users/users/getSimPlanAndOffers',
    query: { vid, hwtyp: hwtyp || undefined },
    road: 'plain',
    context: 'SIM plan and offers',
  });

/** The next videos for the home page; the first ones when none has been shown. */
export const fetchHomeVideos = (shown: number) =>
  ask<{ vids: unknown[] }>({
    path: '/gl/app/assets/getHomeVids',
    query: { skip: shown || undefined, ...getGenericParams() },
    context: 'home videos',
  });

export const switchRelayOn = (vid: number) =>
  request({
    method: 'PATCH',
    path: '/gl/users/vehicles/toggleRelay',
    body: { vid, rly: true },
    context: 'toggleRelay',
  });

export const deleteSharedView = (tkn: string) =>
  request({
    method: 'POST',
    path: '/gl/users/timeline/deleteSharedViews',
    body: { tkn },
    context: 'deleteSharedViews',
  });
