/** Servers that a debug build is to find elsewhere, by role; on a phone the build alone says so. */
export const movedServers = (): Readonly<Record<string, string>> => ({});
