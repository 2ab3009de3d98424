/*
 * Turns a table of paths, titles and texts into GET operations that answer with an HTML page. The
 * list is built once, when the module loads, so a new row in the table is all that a new page
 * needs. The keys are used as paths exactly as written, including a slash at the end.
 */
import { sitePage } from '../data/sitePage';
import type { Feature } from '../kit/feature';
import { openOperation } from '../kit/operation';

/** Pages of the web site that the application shows in a window of its own. */
const PAGES: Record<string, readonly [title: string, text: string]> = {
  '/app-updates': ['Updates', 'What changed in the application, newest first.'],
  '/app-update-slide': ['A new version is here', 'Rides open faster, and the map turns with you.'],
  '/changelog/': ['Changes', 'Version 18.3.1: small repairs all over.'],
  '/userprofile/': ['Your profile', 'What others see when you share a ride.'],
  '/vehicleInsurance': ['Vehicle insurance', 'Compare offers for your vehicle.'],
  '/tarvosos/': ['Emergency', 'How help reaches you, step by step.'],
  '/book-slot/': ['Book a call', 'Choose when our team may call you.'],
  '/network-booster/tnc.html': ['Network booster', 'What we promise, and what we ask of you.'],
  '/InstallationVideo': ['Installation', 'Fitting the tracker takes about ten minutes.'],
  '/tlshared/': ['A shared location', 'Open this link in the application to follow it live.'],
  '/shared/': ['A shared ride', 'Open this link in the application to see the ride.'],
};

export const pages: Feature = {
  operations: Object.entries(PAGES).map(([path, [title, text]]) =>
    openOperation({
      method: 'GET',
      path,
      // The page is sent as a string, which doesn't tell what it holds; the named type makes a
      // browser show it as HTML and read its characters as UTF-8.
      answer: ({ reply }) => reply.type('text/html; charset=utf-8').send(sitePage(title, text)),
    }),
  ),
};
