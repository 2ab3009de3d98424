/** Puts the host in place. The entry file imports this before anything else. */
import './modules';
import './background';
