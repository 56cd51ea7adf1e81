import { CommandMap } from '#core/net/CommandMap';
import { TongJingConfig } from '#data/contests/TongJingConfig';
import { WuxinCopyConfig } from '#data/contests/WuxinCopyConfig';
import { QunXianHuiConfig } from '#data/progress/QunXianHuiConfig';
import type { MessageName, Messages } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';

/** The end of a fight, as far as reports read it. */
export interface FightOutcome {
  readonly functionId: number;
  /** 1 for a win. */
  readonly showType: number;
  readonly result?: { readonly attackerResData: Uint8Array };
}

const ELEMENTS = ['metal', 'wood', 'water', 'fire', 'earth'];

function recordOf<Name extends MessageName>({ result }: FightOutcome, name: Name): Messages[Name] | undefined {
  return result?.attackerResData.length ? CommandMap.getProtoClass(name)?.decode(result.attackerResData) : undefined;
}

/** The analytics event for the end of a fight, in those modes that do not send their own. */
export function fightEvent(fight: FightOutcome): [name: string, properties: object] | undefined {
  const end = fight.showType === 1 ? 'success' : 'failure';
  switch (fight.functionId) {
    case FunctionConst.FUNCTION_QUNXIANHUI: {
      const rank = recordOf(fight, 'QxhResultVO')?.ranking ?? QunXianHuiConfig.myRank;
      return [`lunjian_qunxiahui_pvp_${end}`, { [`qunxiahui_${end}_rank`]: rank }];
    }
    case FunctionConst.FUNCTION_REALM_BATTLE: {
      const score = recordOf(fight, 'RealmBattleResultVO')?.score ?? TongJingConfig.getInstance().mainMesg?.score;
      return [`lunjian_zhengba_pvp_${end}`, { [`zhengba_${end}_rank`]: score }];
    }
    case FunctionConst.FUNCTION_BEN_YUAN: {
      const { id = 0, barrierId } = recordOf(fight, 'BenYuanResultVO') ?? {};
      const element = ELEMENTS[id - 1];
      return element
        ? [`jianghu_wuxing_${element}_${end}`, { [`wuxing_${element}_${end}_floor`]: barrierId }]
        : undefined;
    }
    case FunctionConst.FUNCTION_COPY_WUXIN: {
      const floor = WuxinCopyConfig.getInstance().main_C?.gkId;
      return end === 'failure' ? ['jianghu_digong_copy_failure', { digong_failure_floor: floor }] : undefined;
    }
    default:
      return undefined;
  }
}
