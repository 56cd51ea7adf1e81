import { startWorld } from './server';

const port = Number(process.env.PORT ?? 8080);
const world = await startWorld({ port, page: process.argv.includes('--release') ? { folder: 'dist' } : 'source' });
console.log(`Ashvelde runs at ${world.address}`);
