/*
 * Turns a table of city names, grouped by the name of their state, into one flat list in which
 * each city has a number and the id of its state. The list is built once, when the module loads,
 * and follows the order of the states.
 */
import { INDIA, STATES } from './places';

interface City {
  idx: number;
  /**
   * Not unique: Aurangabad is in Bihar and in Maharashtra, so tell cities apart by idx.
   */
  nm: string;
  /** The state's id. */
  sid: number;
  /** The more important, the higher; the others have no picture. */
  score: number;
}

/** The cities of each state; those with a number are important, the highest most of all. */
const BY_STATE: Readonly<Record<string, readonly (string | readonly [string, score: number])[]>> = {
  'Andhra Pradesh': ['Visakhapatnam', 'Vijayawada', 'Guntur', 'Tirupati'],
  Assam: ['Guwahati', 'Dibrugarh', 'Silchar'],
  Bihar: ['Patna', 'Gaya', 'Muzaffarpur', 'Aurangabad'],
  Chandigarh: ['Chandigarh'],
  Chhattisgarh: ['Raipur', 'Bilaspur'],
  Delhi: [['New Delhi', 98]],
  Goa: ['Panaji', 'Margao'],
  Gujarat: [['Ahmedabad', 82], 'Surat', 'Vadodara', 'Rajkot'],
  Haryana: ['Gurugram', 'Faridabad', 'Panipat'],
  'Himachal Pradesh': ['Shimla', 'Dharamshala'],
  'Jammu and Kashmir': ['Srinagar', 'Jammu'],
  Jharkhand: ['Ranchi', 'Jamshedpur', 'Dhanbad'],
  Karnataka: [['Bengaluru', 96], 'Mysuru', 'Mangaluru', 'Hubballi'],
  Kerala: ['Kochi', 'Thiruvananthapuram', 'Kozhikode'],
  'Madhya Pradesh': ['Indore', 'Bhopal', 'Gwalior', 'Jabalpur'],
  Maharashtra: [['Mumbai', 99], ['Pune', 88], 'Nagpur', 'Nashik', 'Kolhapur', 'Aurangabad'],
  Odisha: ['Bhubaneswar', 'Cuttack'],
  Puducherry: ['Puducherry'],
  Punjab: [['Amritsar', 70], 'Ludhiana', 'Jalandhar'],
  Rajasthan: [['Jaipur', 90], 'Jodhpur', 'Udaipur', 'Kota', 'Ajmer', 'Bikaner'],
  'Tamil Nadu': [['Chennai', 94], 'Coimbatore', 'Madurai', 'Tiruchirappalli'],
  Telangana: [['Hyderabad', 92], 'Warangal'],
  'Uttar Pradesh': [['Agra', 74], 'Lucknow', 'Kanpur', 'Varanasi', 'Noida'],
  Uttarakhand: ['Dehradun', 'Haridwar'],
  'West Bengal': [['Kolkata', 86], 'Siliguri', 'Durgapur'],
};

export const CITIES: readonly City[] = STATES[INDIA]!.flatMap((state) =>
  (BY_STATE[state.nm] ?? []).map((entry, index) => {
    const [nm, score] = typeof entry === 'string' ? [entry, 0] : entry;
    // The first city of state 29 gets 290 and the second 291, numbers that dealers refer to as
    // cid. So add new cities at the end of a state, and keep to ten; an eleventh would run into
    // the numbers of the next id.
    return { idx: state.idx * 10 + index, nm, sid: state.idx, score };
  }),
);
