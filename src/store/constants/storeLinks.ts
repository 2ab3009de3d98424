import { settings } from '../../base/settings';

/** The online stores that sell trackers; the server may name other products on them. */
export const AMAZON_URL = settings.amazon.address;
export const FLIPKART_URL = settings.flipkart.address;
export const BUY_DEV_PATH = { AMAZON: settings.amazon.path, FLIPKART: settings.flipkart.path };
