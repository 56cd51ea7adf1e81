/**
 * What a value is: plain numbers first, then what follows its length. Enumerations are int32, since a number that is no
 * member must survive.
 */
export enum FieldKind {
  int32,
  int64,
  bool,
  string,
  bytes,
  message,
}
