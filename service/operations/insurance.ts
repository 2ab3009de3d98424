/*
 * Sells, issues and shows an accident insurance, and plays the insurer's web pages as well. A
 * policy grows in three steps on one record in the household: deliver adds it with just an idx,
 * the accInsurance operation adds the personal details and appliedTs, and a timer adds approvedTs,
 * number and end date. Which of these fields are present decides what is allowed next, so they
 * must not be set out of order. The insurer's pages are reached by links that carry the user's
 * number.
 */
import type { FastifyRequest } from 'fastify';
import type { Account } from '../accounts';
import {
  ACCIDENT_PLAN,
  INSURED_ONLY,
  INSURER,
  INSURER_PAGES,
  insuranceFacts,
} from '../data/accidentInsurance';
import type { Policy } from '../data/records';
import type { Feature } from '../kit/feature';
import { integer, oneOf, optional, text } from '../kit/fields';
import { openOperation, operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { later } from '../later';
import { layout } from '../site/layout';
import type { World } from '../world';
import { picturesFor } from './tour';

const PATH = '/gl/users/insurance';
/** So long after the details the policy is there; in ms. */
const ISSUED_AFTER = 8000;
const ADULT = 18;
/** The insurer's page on which there is something to wish for. */
const HEALTH = 'home';

/**
 * Uses the host name the request came in by, so the link leads back to an address the phone can
 * reach.
 */
const insurerFor = (world: World, { hostname }: FastifyRequest) =>
  `http://${hostname}:${world.filesPort}/insurer`;
const factsFor = (world: World, request: FastifyRequest) =>
  insuranceFacts(picturesFor(world, request), insurerFor(world, request));

/** A year of insurance against accidents, which nobody needs twice at a time. */
export function insure(world: World, account: Account) {
  const { household } = account;
  // A policy without validTill is bought but not issued yet, and counts as running, so it blocks a
  // second purchase. An empty list passes, as every holds for no elements.
  const isOver = ({ validTill }: Policy) => validTill && validTill < world.now();
  if (!household.accInsurance.every(isOver)) return undefined;
  // Nothing is added to the household until the caller runs this.
  const deliver = () => {
    household.accInsurance.push({ idx: world.newId() });
    world.changed(account);
  };
  const price = insuranceFacts('', '').plans[ACCIDENT_PLAN]?.amount;
  return { payFor: 12, description: 'Accident insurance', price, deliver };
}

/**
 * Gives milliseconds, as setFullYear returns the new time. A negative number goes forward: -1 on
 * 29 February 2024 gives 1 March 2025, since that year has no such day.
 */
const yearsAgo = (years: number, now: number) => {
  const date = new Date(now);
  return date.setFullYear(date.getFullYear() - years);
};

/** What keeps the insured well; whoever presses something is called about it. */
const wishes = insuranceFacts('', '')
  .benefits.map(
    ({ title, action }) =>
      `<p class="card"><strong>${title}</strong><br><button data-wish="${title}">${action}</button></p>`,
  )
  .join('');

/**
 * The script posts to the page's own address, query included, because the operation that takes the
 * wish reads mob from there.
 */
const insurerPage = (name: string, title: string, says: string) =>
  layout({
    title,
    body: `<p>${says}</p>${name === HEALTH ? wishes : ''}<p id="said" role="alert"></p><p class="card">${INSURER}</p>`,
    script: `
      const ask = async (wish) => {
        const answer = await fetch(location.href, {
          method: 'POST',
          headers: { 'content-type': 'application/json' },
          body: JSON.stringify({ wish }),
        });
        find('said').textContent = (await answer.json()).data;
      };
      for (const button of document.querySelectorAll('[data-wish]')) {
        button.onclick = () => ask(button.dataset.wish);
      }`,
  });

/** The insurance against accidents, and the pages of its insurer. */
export const insurance: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: `${PATH}/accInsuranceConstants`,
      answer({ world, request }) {
        // Facts are asked for by name: benefits=true&plans=false gives the benefits alone. Without
        // a query the answer is an empty object.
        const asked = new URLSearchParams(request.url.split('?')[1]);
        const facts = Object.entries(factsFor(world, request));
        return Object.fromEntries(facts.filter(([name]) => asked.get(name) === 'true'));
      },
    }),
    operation({
      method: 'GET',
      path: `${PATH}/accInsuranceLink`,
      query: { path: text, mob: optional(text) },
      answer({ world, account, request, query: { path, mob } }) {
        // Looks at the object's own keys, so an inherited name such as toString is no page.
        if (!Object.hasOwn(INSURER_PAGES, path)) refuse('The insurer has no such page.', 404);
        // Sending in the details isn't enough: approvedTs appears when the policy is issued.
        const isInsured = account.household.accInsurance.some(({ approvedTs }) => approvedTs);
        if (INSURED_ONLY.includes(path) && !isInsured) refuse('You have no policy yet.', 403);
        // The plus sign of a number has to become %2B, as a bare plus in a query is read as a
        // space.
        const number = encodeURIComponent(mob ?? account.household.userDetails[0].cmob);
        return `${insurerFor(world, request)}/${path}?mob=${number}`;
      },
    }),
    operation({
      method: 'POST',
      path: `${PATH}/accInsurance`,
      body: {
        nm: text,
        dob: integer,
        gender: oneOf('Male', 'Female', 'Other'),
        nomNm: text,
        nomRltn: text,
      },
      answer({ world, account, body }) {
        // deliver appends, so the last policy is the one bought most recently.
        const policy = account.household.accInsurance.at(-1);
        if (!policy) return refuse('You have not bought this insurance.', 404);
        // Also keeps a repeated request from starting a second timer.
        if (policy.appliedTs) refuse('We have these details already.', 409);
        const texts = [body.nm, body.nomNm, body.nomRltn];
        if (!texts.every((each) => each.trim())) refuse('Some details are missing.');
        // The dob is a time in milliseconds. On 10 May 2025 the limit is the same moment on 10 May
        // 2007, and a later birth is refused.
        if (body.dob > yearsAgo(ADULT, world.now())) refuse('Only adults can be insured.');
        Object.assign(policy, body, { appliedTs: world.now() });
        world.changed(account);
        // Changes the very record that is in the household. For a policy with idx 123 approved in
        // 2025 the number is PA/2025/123, and it is valid for a year from the approval, not from
        // the purchase.
        const issue = () => {
          const approvedTs = world.now();
          Object.assign(policy, {
            approvedTs,
            policyNo: `PA/${new Date(approvedTs).getFullYear()}/${policy.idx}`,
            provider: INSURER,
            validTill: yearsAgo(-1, approvedTs),
          });
          world.changed(account);
        };
        later(ISSUED_AFTER, issue);
        return 'Your policy is on its way.';
      },
    }),
    ...Object.entries(INSURER_PAGES).map(([name, [title, says]]) =>
      openOperation({
        method: 'GET',
        path: `/insurer/${name}`,
        answer: ({ reply }) =>
          reply.type('text/html; charset=utf-8').send(insurerPage(name, title, says)),
      }),
    ),
    openOperation({
      method: 'POST',
      path: `/insurer/${HEALTH}`,
      query: { mob: text },
      body: { wish: text },
      answer({ world, query, body }) {
        // The number comes from the page's address, where accInsuranceLink put it.
        world.message('insurer', `Please call ${query.mob}: ${body.wish}`);
        return 'Thank you! We’ll call you soon.';
      },
    }),
  ],
};
