/*
 * Gives each skill and buff an icon under the number by which its row refers to it.
 */
import { emblemsIn } from '#local/art/index';

/**
 * Keys are the ids in `skillRows`, active and passive, since `icon` there is the id itself.
 */
const ofSkills = emblemsIn('res/icon/skill', {
  301: 'wind-slap_silver',
  302: 'sunbeams_light',
  1011: 'piercing-sword_steel',
  1012: 'sword-slice_frost',
  1013: 'sword-array_gold',
  2011: 'big-wave_water',
  2012: 'snowflake-2_frost',
  2013: 'sea-dragon_jade',
  3011: 'bo_gold',
  3012: 'burning-eye_flame',
  3013: 'backup_amber',
  6001: 'claw-slashes_blood',
  6002: 'poison-cloud_venom',
  6003: 'earth-crack_stone',
  6004: 'lightning-storm_thunder',
  6005: 'spectre_amethyst',
  9004: 'shining-sword_light',
  9008: 'giant_gold',
  20001: 'third-eye_frost',
  20002: 'splashy-stream_water',
  20003: 'bloody-sword_blood',
  20004: 'sword-clash_steel',
});

/**
 * Buffs 14 and 118 play no effect but still need a picture, as `imageId` is the id for every buff.
 */
const ofBuffs = emblemsIn('res/icon/buff', {
  14: 'invisible_shadow',
  17: 'temple-gate_gold',
  101: 'swords-emblem_frost',
  102: 'dragon-head_flame',
  103: 'muscular-torso_gold',
  201: 'meditation_jade',
  111: 'frozen-block_frost',
  112: 'poison-bottle_venom',
  113: 'crossed-chains_amethyst',
  114: 'flame_flame',
  115: 'broken-shield_steel',
  117: 'knocked-out-stars_light',
  118: 'stone-bust_stone',
});

export const pictures = [...ofSkills, ...ofBuffs];
