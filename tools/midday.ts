/**
 * Lets this process, and the browsers and servers that it starts, live where it is about midday. A day
 * that has only just begun has little to show.
 */
const ahead = 12 - new Date().getUTCHours();
// These names count the hours behind Greenwich.
process.env.TZ = `Etc/GMT${ahead > 0 ? '-' : '+'}${Math.abs(ahead)}`;
