/*
 * Makes up scene messages inside the client, so that players and monsters appear without a server.
 * The builders fill in plain fields around the leading role's own data, and pretend turns them
 * into a protocol message and dispatches it on the connection under its command number.
 */
import { CommandMap } from '#core/net/CommandMap';
import { Connection } from '#core/net/Connection';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { GameData } from '#data/GameData';
import type { MessageName, Messages, Part, UserVO } from '#proto';
import { Cmd } from '#tables/Cmd';

const ADD = 1;
const SPARRING_MONSTER = 61002;

const below = (count: number) => Math.floor(Math.random() * count);
const anyOf = (ids: readonly number[]) => ids[below(ids.length)];
const full = (hp: string) => ({ value: hp, valueLimit: hp });

/** Hands the client a message as if the server had sent it. */
export function pretend<Name extends MessageName & keyof typeof Cmd>(name: Name, fields?: Part<Messages[Name]>): void {
  // A name without a proto class gives no message, and then nothing is dispatched.
  const message = CommandMap.getProtoClass(name)?.create(fields);
  if (message) Connection.getInstance().dispatchEvent(Cmd[name], message as never);
}

function playerNearby(cloth: readonly number[], horse?: readonly number[]): Part<UserVO> {
  const { serverId, level, mX, mY } = GameData.roleVO;
  const userId = `${IdGenerator.newID()}`;
  // below(20) gives 0 to 19, so each coordinate lies between 9 less and 10 more than the role's
  // own.
  const place = { x: mX + 10 - below(20), y: mY + 10 - below(20), direction: 5 };
  // With a list of horses, about half of the players ride; the others get horseId 0.
  const logo = { clothesId: anyOf(cloth), horseId: horse && below(2) ? anyOf(horse) : 0 };
  const head = { sex: below(2), job: 1 + below(3) };
  return { serverId, level, userId, nickName: `玩家${userId}`, ...place, hp: { hp: full('100') }, head, logo };
}

/** The looks are JSON: { "cloth": [ids], "horse": [ids] }. */
export function addPlayers(count: number, looks: string): void {
  // Broken JSON throws before pretend is reached, so the reason is logged and no player is added.
  try {
    const { cloth, horse } = JSON.parse(looks);
    const users = Array.from({ length: count }, () => playerNearby(cloth, horse));
    pretend('SceneRefresh_C', { action: ADD, sceneInfo: { users } });
  } catch (fault) {
    console.log((fault as Error).message);
  }
}

/** The protocol gives a monster no place; the scene takes one that comes along. */
export function addMonster(x: number, y: number): void {
  const monster = {
    id: `${IdGenerator.newID()}`,
    templateId: SPARRING_MONSTER,
    level: GameData.roleVO.level,
    x,
    y,
    hp: full('999999999'),
  };
  pretend('SceneRefresh_C', { action: ADD, sceneInfo: { monsters: [monster] } });
}
