/*
 * Starts the local world as the command line asks: --release takes the page from dist, --long
 * names a stretch of LongData.
 */
import { parseArgs } from 'node:util';
import { startWorld } from './server';

const port = Number(process.env.PORT ?? 8080);
const { values } = parseArgs({
  args: process.argv.slice(3),
  options: { release: { type: 'boolean' }, long: { type: 'string' } },
});
const page = values.release ? { folder: 'dist' } : 'source';
const world = await startWorld({ port, page, long: values.long });
/**
 * Port 0 means any free port, so no mismatch is reported for it.
 */
const isTaken = port > 0 && !world.address.endsWith(`:${port}`);
console.log(`Ashvelde runs at ${world.address}${isTaken ? ` (port ${port} is in use)` : ''}`);
// Every page shows these pictures: nobody shall wait for them.
await world.content.file('res/ui/common.json');
