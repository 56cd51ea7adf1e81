import { label, layoutOf } from '#engine';
import { Seat } from '#ui/players/Seat';

export class PersonRankTopItemUI extends layoutOf(Seat)(
  {},
  label('lblCondtion', {
    centerX: 0,
    y: 262,
    width: 200,
    align: 'center',
    fontSize: 18,
    leading: 5,
    wordWrap: true,
    visible: false,
  }),
) {}
