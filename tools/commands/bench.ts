/** Compares the store with others that could stand in its place. */
import '../bench/store';
