import type { CorpsInfoVO, HeadVO, LogoVO, Part, StageInfoVO, UserSimpleVO, UserVO } from '#proto';

export type Identity = Pick<Person, 'userId' | 'serverId' | 'nickName' | 'job' | 'sex'>;

/** What a new role looks like: these numbers and 1000 for each job. The client puts the woman's body in the man's place. */
const FIRST_BODY = 1_010_000;
const FIRST_WOMAN = 2_010_000;
export const FIRST_FRAME = 1_110_001;

/** What a role may act with. Each has its own equipment, heroes, mount, arts and treasures. */
export const BODIES = [0, 1, 2];

/** A player as others see him: the role, or one of the made-up people. */
export class Person {
  readonly userId: string;
  readonly serverId: number;
  nickName: string;
  /** 1 to 3 */
  readonly job: number;
  /** 1 is male, anything else female. */
  readonly sex: number;

  level = 1;
  vipLevel = 0;
  /** The realm stage: a `grade` of "roleGrade". */
  stage = 1;
  /** The id of the title that he wears, or 0. */
  title = 0;
  /** Those of the role follow from its attributes, after each request. */
  power = 0;
  hp = 0;
  /** The adventure: the chapter that he is in, and the last stage that he has passed. */
  chapter = 1;
  xChapter = 0;
  /** The body that is active. */
  fsId = 0;
  /** The path that he has chosen: 1 or 2, else 0. */
  zdType = 0;
  guild?: CorpsInfoVO;
  logo: Part<LogoVO>;
  head: Part<HeadVO>;

  constructor({ userId, serverId, nickName, job, sex }: Identity) {
    this.userId = userId;
    this.serverId = serverId;
    this.nickName = nickName;
    this.job = job;
    this.sex = sex;
    this.logo = { userId, clothesId: FIRST_BODY + 1000 * job };
    this.head = { job, sex, grade: 1, head: (sex === 1 ? FIRST_BODY : FIRST_WOMAN) + 1000 * job, frame: FIRST_FRAME };
  }

  get simpleVO(): Part<UserSimpleVO> {
    const { userId, serverId, nickName, level, vipLevel, logo, head, fsId, zdType, chapter, xChapter } = this;
    return { userId, serverId: `${serverId}`, nickName, level, vipLevel, logo, head, fsId, zdType, chapter, xChapter };
  }

  get userVO(): Part<UserVO> {
    const { userId, serverId, nickName, level, vipLevel, logo, head, stage, guild: corpsInfo } = this;
    const hp = { hp: { value: `${this.hp}`, valueLimit: `${this.hp}` } };
    const titleIds = this.title ? `${this.title}` : undefined;
    return { userId, serverId, nickName, level, vipLevel, logo, head, hp, stage, titleIds, corpsInfo };
  }

  get stageVO(): StageInfoVO {
    return { stage: this.stage, title: this.title };
  }
}
