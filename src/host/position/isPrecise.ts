import { getForegroundPermissionsAsync } from 'expo-location';

/**
 * Whether an iPhone tells where it is. It may tell no more than the part of the town. Android has a
 * permission for each.
 */
export async function isPrecise(): Promise<boolean> {
  const { ios } = await getForegroundPermissionsAsync();
  return ios?.accuracy !== 'reduced';
}
