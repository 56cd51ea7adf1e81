import { ClientConst } from '#tables/ClientConst';
import { ConvertUtil } from './ConvertUtil';
import { HtmlUtil } from './HtmlUtil';

/** A power or a score, which may have come as a text, in short units. */
export const inUnits = (amount: number | string = 0) => ConvertUtil.tranWanAndYi(Number(amount));

/** How far a task has come, such as "3/10". It never reads more than its goal. */
export const progressText = (done: number, goal: number): string => `${Math.min(done, goal)}/${goal}`;

/** A name from top to bottom. */
export const upright = (text: string): string => [...text].join('\n');

/** Markup for what is gained or met. */
export const green = (text: string | number) => HtmlUtil.fontColor(text, ClientConst.GREEN);

/** The same on a dark ground. */
export const lightGreen = (text: string | number) => HtmlUtil.fontColor(text, ClientConst.LIGHT_GREEN);

/** Markup for what is lost or lacking. */
export const red = (text: string | number) => HtmlUtil.fontColor(text, ClientConst.RED);
