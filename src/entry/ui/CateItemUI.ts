/*
 * Describes a group of servers and lays out the list cell that shows one.
 */
import { button, data, layout } from '#engine';

/** Servers that are listed together. */
export interface ServerCategory<Server> {
  readonly text: string;
  readonly list: readonly Server[];
  /**
   * The only field that may change after the category is made.
   */
  selected: boolean;
}

/**
 * The cell accepts categories of any kind of server, hence `unknown`.
 */
export class CateItemUI extends layout(
  { width: 196, height: 78 },
  data<ServerCategory<unknown>>(),
  button('btnCate', {
    skin: 'selectService/btnCate.png',
    stateNum: 2,
    width: 196,
    height: 78,
    label: '最近登录',
    labelFont: 'KaiTi',
    labelSize: 25,
    labelColors: '#dfe8e4,#fff6dc',
  }),
) {}
