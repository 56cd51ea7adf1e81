import { walkLeg } from './headless';

await walkLeg(2);
