import type { Browser, BrowserContextOptions, Page } from 'playwright-core';
import type { Service } from '../service';

/** What a flow plays on: the built application, servers of its own, and a browser. */
export interface Stage {
  browser: Browser;
  /** Where the application is served. */
  url: string;
  /** Fresh servers, which can also be told to make trouble. */
  service: Service;
  /** A page of phone size with a storage of its own, closed after the flow. */
  open(path?: string, options?: BrowserContextOptions): Promise<Page>;
}

/** A way through the running application, as a person goes it. */
export interface Flow {
  name: string;
  /** What a browser of its own is started with. */
  switches?: string[];
  run(stage: Stage): Promise<void>;
}
