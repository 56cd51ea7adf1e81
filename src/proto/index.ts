export type { Command, MessageName, Part } from './Command';
export * from './generated/messages';
