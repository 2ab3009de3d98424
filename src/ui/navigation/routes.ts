import type { ComponentType } from 'react';
import { isRecord, type Shape } from '../../base/shapes';

/** The parameters of every page by its route name; each feature adds the pages that it has. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features
export interface Routes {}
export type RouteName = keyof Routes & string;

/** The pages that cannot do without parameters. */
type Needing = {
  [Name in RouteName]: undefined extends Routes[Name] ? never : Name;
}[RouteName];

/** What a link has to bring for such a page; null: no link may open it. */
type Links<Name> = { readonly [Needed in Name & Needing]: Shape<unknown> | null };

const pages = new Map<string, ComponentType>();
const needs = new Map<string, Shape<unknown> | null>();

/** Puts a feature's pages behind their route names. Links may open those that need no parameters. */
export function definePages<Name extends RouteName>(
  own: { readonly [Own in Name]: ComponentType },
  ...[links]: [Name & Needing] extends [never] ? [] : [links: Links<Name>]
): void {
  for (const [name, page] of Object.entries(own)) pages.set(name, page as ComponentType);
  for (const [name, shape] of Object.entries(links ?? {})) {
    needs.set(name, shape as Shape<unknown> | null);
  }
}

/** Whether a link may open a page with these parameters, and the one within it that they name. */
export function isOpenToLinks(name: string, params: unknown): boolean {
  const shape = needs.get(name);
  if (shape !== undefined && !shape?.(params)) return false;
  if (!isRecord(params)) return true;
  const { screen, params: inner, state } = params;
  // Navigators also take a whole state, which could hold any page.
  return !isRecord(state) && (typeof screen !== 'string' || isOpenToLinks(screen, inner));
}

export const pageOf = (name: string): ComponentType | undefined => pages.get(name);
