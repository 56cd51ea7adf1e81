import { walkLeg } from './headless';

await walkLeg(4);
