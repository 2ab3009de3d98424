declare namespace NodeJS {
  interface Require {
    /** The builder puts a script and all it needs into a file of its own, and this is its address. */
    unstable_resolveWorker(script: string): string;
  }
}
