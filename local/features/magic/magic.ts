import type { Feature } from '#local/Feature';
import { artwork } from './art/looks';
import { rockerPictures } from './art/rocker';
import { artSkills } from './artSkills';
import { fileOf } from './Definition';
import { lasting, oneShots } from './effects';
import { heroSkills } from './heroSkills';
import { otherSkills } from './otherSkills';
import { roleSkills } from './roleSkills';
import { showcase, showcaseSkills, weather } from './showcase';

/** How fast things are on the scenes, and in which directions effects are drawn. */
const HEAD = {
  baseSpeed: 1.5,
  fightSpeed: 2,
  monthCardDigSpeed: 2,
  runSpeed: 250,
  angle: [-166.7, -103.3, -76.6, -13.3, 13.3, 76.6, 103.3, 166.7],
  resAngle: [-90, -30, 0, 30, 90, 150, 180, -150],
};

const magics = [...otherSkills, ...roleSkills, ...artSkills, ...heroSkills, ...oneShots, ...showcase];

/** What skills, buffs and effects look like. */
export const magic: Feature = {
  ...artwork,
  pictures: rockerPictures,
  tables: { skill: showcaseSkills },
  files: { 'res/config/magic.xml': () => fileOf(HEAD, { magic: magics, buff: lasting, weather }) },
};
