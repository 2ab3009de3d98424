import { openDatabaseAsync } from 'expo-sqlite';

Object.assign(window, { openDatabaseAsync });
