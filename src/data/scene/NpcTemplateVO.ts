/*
 * Parses one NPC row once, in the constructor, into read-only fields; packed texts are kept both
 * raw and split at "|".
 */
import { numberOf, type TableRow, textOf } from '#core/resources/rows';

/** Somebody to talk to: a row of the table "npc". */
export class NpcTemplateVO {
  readonly id: number;
  readonly name: string;
  readonly sName: string;
  /** "type|text", and its two halves. */
  readonly title: string;
  readonly titleType: string;
  readonly titleTxt: string;
  readonly modelId: number;
  readonly type: number;
  readonly type2: number;
  readonly pet: number;
  readonly talk: string;
  readonly speek: string;
  readonly reward: string;
  /** Only where there are several. */
  readonly rewardList: readonly string[] | undefined;
  readonly propsStr: string;
  readonly propsList: readonly number[] | undefined;

  constructor(row: TableRow) {
    this.id = numberOf(row.id);
    this.name = textOf(row.name);
    this.sName = textOf(row.sName);
    this.title = textOf(row.title);
    // "2|山中人" gives type "2" and text "山中人". Without a bar the whole title becomes the type and
    // the text is empty; an empty title gets type "1".
    const [titleType, titleTxt = ''] = this.title.split('|');
    this.titleType = titleType || '1';
    this.titleTxt = titleTxt;
    this.modelId = numberOf(row.modelId);
    this.type = numberOf(row.type);
    this.type2 = numberOf(row.type2);
    this.pet = numberOf(row.pet);
    this.talk = textOf(row.talk);
    this.speek = textOf(row.speek);
    this.reward = textOf(row.reward);
    // A single reward has no bar, so it is found in `reward` alone.
    this.rewardList = this.reward.includes('|') ? this.reward.split('|') : undefined;
    this.propsStr = textOf(row.props);
    // "3|5" becomes [3, 5]; an empty text gives undefined, not an empty list.
    this.propsList = this.propsStr ? this.propsStr.split('|').map(Number) : undefined;
  }
}
