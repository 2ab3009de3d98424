import type { FastifyRequest } from 'fastify';
import { tourFor } from '../data/tour';
import type { Feature } from '../kit/feature';
import { digits, optional } from '../kit/fields';
import { openOperation } from '../kit/operation';
import type { World } from '../world';

/** Where the pictures are, under the name by which the asker reaches this machine. */
export const picturesFor = (world: World, { hostname }: FastifyRequest) =>
  `http://${hostname}:${world.filesPort}/pictures`;

/** What people see before they have a tracker, or just after they got one. */
export const tour: Feature = {
  operations: [
    openOperation({
      method: 'GET',
      path: '/gl/app/assets/getCarouselScreens',
      query: { ftyp: optional(digits), hwtyp: optional(digits) },
      answer: ({ world, query, request }) => ({
        prefix: picturesFor(world, request),
        carousels: tourFor(query),
      }),
    }),
    openOperation({
      method: 'GET',
      path: '/gl/app/app/getdevbuypath',
      // Unlike all others, this answer has its members at the top.
      answer: ({ reply }) => reply.send({ AMAZON: '/tarvo/brask', FLIPKART: '/tarvo/brask' }),
    }),
  ],
};
