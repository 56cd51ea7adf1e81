/** Ends an answer that cannot be met. The player reads its message. */
export class Refusal extends Error {}
