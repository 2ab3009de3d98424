import type { Issue } from '../data/records';
import { integer, optional, text } from '../kit/fields';
import { type Operation, openOperation, operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { fileIssue, issuesChanged, issuesOf } from '../operations/help';
import { layout } from './layout';

const PATH = '/book-slot/';
const HOUR = 3_600_000;

/** A token begins with the kind of issue that it is about; without more, the issue is a new one. */
const tokenOf = (tkn = '') => tkn.split('_')[1] ?? '';

const page = layout({
  title: 'Book a call',
  wayOut: 'arrow',
  body: `
    <p>When may our team call you?</p>
    <p class="card" id="issue" hidden></p>
    <div class="ways" id="times"></div>
    <p id="said" role="alert"></p>`,
  script: `
    let given = {};
    const take = (data) => {
      given = data ?? {};
      const step = given.issRsdAtInstStep && 'Installation, step ' + given.issRsdAtInstStep;
      const words = [given.label, given.descp, step].filter(Boolean).join(': ');
      find('issue').textContent = words;
      find('issue').hidden = !words;
    };
    onData(take);
    onSaid((name) => {
      if (name === 'backPressed') say({ action: 'go-back' });
    });
    const book = async (from) => {
      const answer = await fetch(location.pathname + location.search, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify({ from, vid: given.vid, label: given.label, descp: given.descp }),
      });
      const { data } = await answer.json();
      if (answer.ok) say({ action: 'go-back' });
      else find('said').textContent = data;
    };
    for (const hour of [10, 14, 17]) {
      const time = new Date();
      time.setDate(time.getDate() + 1);
      time.setHours(hour, 0, 0, 0);
      const button = document.createElement('button');
      button.textContent = 'Tomorrow, ' + hour + ':00';
      button.onclick = () => book(time.getTime());
      find('times').append(button);
    }`,
});

/** Where users book a call, about something new or in place of a time that they have missed. */
export const booking: readonly Operation[] = [
  openOperation({
    method: 'GET',
    path: PATH,
    answer: ({ reply }) => reply.type('text/html; charset=utf-8').send(page),
  }),
  operation({
    method: 'POST',
    path: PATH,
    query: { tkn: optional(text) },
    body: {
      from: integer,
      vid: optional(integer),
      label: optional(text),
      descp: optional(text),
    },
    answer({ world, account, query, body }) {
      const apptSlot: Issue['apptSlot'] = { from: body.from, to: body.from + HOUR };
      const tkn = tokenOf(query.tkn);
      if (!tkn) {
        if (body.vid) world.vehicleOf(account, body.vid);
        const { vid, label: title, descp: desc } = body;
        return fileIssue(world, account, { vid, title, desc, apptSlot });
      }
      const issue = issuesOf(world, account).find((known) => known.tkn === tkn);
      if (!issue) return refuse('We don’t know this issue.', 404);
      issue.apptSlot = apptSlot;
      issuesChanged(world, account);
      return issue;
    },
  }),
];
