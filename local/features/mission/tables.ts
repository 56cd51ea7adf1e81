import { taskRow } from '#local/samples/goals';
import { GuideTriggerType as Trigger } from '#modules/guide/GuideTriggerType';
import { type Guide, guideTables } from '../guide/steps';
import { chain } from './chain';

const MASTER = { name: '引路道人', show: 1_031_000 };
/** The guides of the first mission. Those of the others count on from these. */
const FIRST_GUIDE = { way: 101, handIn: 201 };

const pages = chain.flatMap(({ talk = [] }) => talk);
const talkId = (page: string) => pages.indexOf(page) + 1;

/** One guide begins with the mission and one when it is done. Each cuts off what is left of the one before. */
const guides = chain.flatMap(({ id, name, talk = [], way, handIn = [['task', '']] }, index): Guide[] => {
  const both = { text: name, parameter: id };
  const last = { ...both, id: FIRST_GUIDE.handIn + index, type: Trigger.UNDELIVERY_MISSION, steps: handIn };
  if (!way) return [last];
  const npcText = talk.map(talkId).join();
  return [{ ...both, id: FIRST_GUIDE.way + index, type: Trigger.ACCEPT_MISSION, npcText, steps: way }, last];
});

/** The chain as the client reads it. */
export const tables = {
  task: chain.map(({ id }, index) => ({ id, nextId: chain[index + 1]?.id ?? 0 })),
  taskKu: chain.map(taskRow),
  plotTalk: pages.map(text => ({ id: talkId(text), ...MASTER, text })),
  ...guideTables(guides),
};
