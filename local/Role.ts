import type { HeadVO, LogoVO, Part, UserResourceVO, UserSimpleVO } from '#proto';
import { Store } from './Store';

type Start = Pick<Role, 'userId' | 'serverId' | 'nickName' | 'job' | 'sex'>;

/** What a new role looks like: these numbers and 1000 for each job. The client puts the woman's body in the man's place. */
const FIRST_BODY = 1_010_000;
const FIRST_WOMAN = 2_010_000;
const FIRST_FRAME = 1_110_001;

/** A role as the game server knows it. Features keep what is theirs in its store. */
export class Role {
  readonly userId: string;
  readonly serverId: number;
  nickName: string;
  /** 1 to 3 */
  readonly job: number;
  /** 1 is male, anything else female. */
  readonly sex: number;

  level = 30;
  vipLevel = 1;
  /** How far the main story has come, and the adventure. */
  chapter = 1;
  xChapter = 1;
  power = 52_800;
  hp = 86_000;
  mapId = 0;
  /** The body that is active: 0 to 2. */
  fsId = 0;
  readonly resources: UserResourceVO = {
    goldCoin: '5000000',
    diamond: 88_000,
    diamondFill: 0,
    unBindGold: '0',
    honor: 20_000,
    contribution: 20_000,
  };
  readonly store = new Store();

  constructor({ userId, serverId, nickName, job, sex }: Start) {
    this.userId = userId;
    this.serverId = serverId;
    this.nickName = nickName;
    this.job = job;
    this.sex = sex;
  }

  get logo(): Part<LogoVO> {
    return { userId: this.userId, clothesId: FIRST_BODY + 1000 * this.job };
  }

  get simpleVO(): Part<UserSimpleVO> {
    const { userId, serverId, nickName, level, vipLevel, logo, head, fsId, chapter, xChapter } = this;
    return { userId, serverId: `${serverId}`, nickName, level, vipLevel, logo, head, fsId, chapter, xChapter };
  }

  get head(): Part<HeadVO> {
    const { job, sex } = this;
    const body = (sex === 1 ? FIRST_BODY : FIRST_WOMAN) + 1000 * job;
    return { job, sex, grade: 1, head: body, frame: FIRST_FRAME };
  }
}
