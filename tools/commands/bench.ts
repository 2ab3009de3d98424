/**
 * Compares what has to be fast with others that could stand in its place, one after another. Words
 * after the command pick from them by name.
 */
const wanted = process.argv.slice(2);
for (const name of ['store', 'start', 'scrolling', 'map', 'messages', 'days', 'tracks']) {
  if (!wanted.length || wanted.includes(name)) await import(`../bench/${name}`);
}
