import { DAY } from '../Clock';
import type { Feature } from '../Feature';

/** The situations that belong to no feature. */
export const beginnings: Feature = {
  situations: {
    newRole: { about: 'A role that has just been made', role: 'new' },
    grownRole: { about: 'A fresh grown role: rich, with everything open', role: 'grown' },
    nextDay: { about: 'The same role, a day later', arrange: ({ clock }) => clock.advance(DAY) },
  },
};
