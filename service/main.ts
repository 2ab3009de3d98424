import { accountTable, startService } from '.';

const { hosts, controlPage } = await startService();
console.log(`${accountTable()}\n`);
for (const [name, address] of Object.entries(hosts)) console.log(`${name.padEnd(14)} ${address}`);
console.log(`\nMake trouble at ${controlPage}`);
