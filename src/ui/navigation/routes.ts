import type { ComponentType } from 'react';

/** The parameters of every page by its route name; each feature adds the pages that it has. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the features
export interface Routes {}
export type RouteName = keyof Routes & string;

const pages = new Map<string, ComponentType>();

/** Puts a feature's pages behind their route names. */
export function definePages(own: { readonly [Name in RouteName]?: ComponentType }): void {
  for (const [name, page] of Object.entries(own)) pages.set(name, page as ComponentType);
}

export const pageOf = (name: string): ComponentType | undefined => pages.get(name);
