/*
 * Serves the help articles and pays for reading them. Each article is a task in a list of its own,
 * and that list holds all the state: a claimed task is an article already read. The two answers
 * just list the claimed ones and claim another.
 */
import { swirl } from '#local/art/effects';
import { GOLD } from '#local/art/palette';
import type { Feature } from '#local/Feature';
import { TaskList } from '#local/TaskList';
import { newHandContent, texts } from './articles';

/**
 * The count of 1 meets the need of 1 from the start, so a reward waits for nothing but the claim.
 */
const readings = new TaskList(
  'help',
  newHandContent.map(({ listId, rewardId }) => ({ id: listId, counts: () => 1, need: 1, reward: rewardId })),
);
/**
 * The size matches the 372 by 170 at which the articles place their pictures.
 */
const photo = { kind: 'backdrop', width: 372, height: 170 } as const;

/** The help articles. Reading one pays once. */
export const help: Feature = {
  tables: { newHandContent },
  texts,
  pictures: [
    { name: 'help/img_title.png', kind: 'title', text: '帮 助' },
    { name: 'help/img_page.png', kind: 'tooltip' },
    { name: 'help/img_more.png', shape: 'plain-arrow', material: 'gold' },
    { name: 'help/btn_jl.png', kind: 'charm', shape: 'present', material: 'cinnabar', text: '阅读奖励' },
    { name: 'help/btn_item.png', kind: 'row', width: 166, height: 45 },
    { ...photo, name: 'res/ui/help/dig.jpg', place: 'cave', time: 'day', shape: 'war-pick', material: 'gold' },
    {
      ...photo,
      name: 'res/ui/help/stone.jpg',
      place: 'peaks',
      time: 'dusk',
      shape: 'crystal-growth',
      material: 'frost',
    },
    {
      ...photo,
      name: 'res/ui/help/fight.jpg',
      place: 'battlefield',
      time: 'dusk',
      shape: 'crossed-swords',
      material: 'steel',
    },
  ],
  movies: { 'res/animation/helpLight.json': () => ({ effect: swirl, size: [200, 200], tone: GOLD }) },

  answers: {
    NewHelpMain_S(player) {
      player.send('NewHelpMain_C', {
        idList: readings
          .of(player)
          .filter(({ state }) => state === 'claimed')
          .map(({ id }) => id),
      });
    },

    NewHelpGet_S(player, { listId }) {
      // The claim comes before the reply, so the client hears of a reading after it has been
      // recorded.
      readings.claim(player, listId);
      player.send('NewHelpGet_C', { listId });
    },
  },
};
