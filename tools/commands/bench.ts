/** Compares what has to be fast with others that could stand in its place. */
import '../bench/store';
import '../bench/map';
import '../bench/messages';
