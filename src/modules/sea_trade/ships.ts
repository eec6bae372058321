/*
 * Turns ship records from the server into ships with fixed end times, and draws them in the
 * channel's list and on the sea. `shipOf` adds the clock to the seconds left, and the countdowns
 * subtract the clock again, so a ship needs no update while time passes. Both components use
 * `isOwn` to set the role's ship apart.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { RecordOf } from "#network/protocol/ProtocolBase";
import type { SeaShip } from "#network/protocol/sea_trade";
import { lang, langById } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { timeOrDash } from "./port";

/**
 * Id of the text that stands before the time left of the protection.
 */
const PROTECTION = 2879;

/** A ship at sea, with the server times at which its voyage and its protection end. */
export type Ship = RecordOf<typeof SeaShip> & {
	readonly arrives: number;
	protectedUntil: number;
};

/**
 * With 100 seconds left at server time 5000, the ship arrives at 5100. The record must be fresh,
 * as its seconds count from now.
 */
export const shipOf = (record: RecordOf<typeof SeaShip>): Ship => ({
	...record,
	arrives: clock.serverUTCTime + record.remainTime,
	protectedUntil: clock.serverUTCTime + record.cdtime,
});

/**
 * Until the role's own record has arrived, no ship counts as its own.
 */
export const isOwn = ({ accId }: Ship) =>
	accId === app.role.seaTradeInfo.selfInfo?.accId;

const nameOf = (ship: Ship) => ({
	text: ship.name,
	color: isOwn(ship) ? colors.gain : colors.title,
});

/** A ship in the channel's list. */
export class ShipItem extends Component {
	show(ship: Ship): void {
		const { node } = this;
		node.part("flag", CountryFlag).country = ship.countryId;
		node.part("name", Label).setFields(nameOf(ship));
		node.part("level", Label).text = lang("military.info.level", ship.level);
		node
			.part("time", Countdown)
			.run(() => ship.arrives - clock.serverUTCTime, { format: timeOrDash });
		node
			.part("protection", Countdown)
			.run(() => ship.protectedUntil - clock.serverUTCTime, {
				// At 0 the line becomes empty, text included.
				format: (left) =>
					left ? langById(PROTECTION) + DateTimeUtil.downTime(left) : "",
			});
	}
}

/** A ship on the sea; the role's own has a red sail. */
export class SeaTradeShip extends Component {
	show(ship: Ship, isSelected: boolean): void {
		const { node } = this;
		node.part("boat", Sprite).path =
			`images/modules/estate/${isOwn(ship) ? "own_ship" : "ship"}`;
		node.part("name", Label).setFields(nameOf(ship));
		node.need("select").active = isSelected;
	}
}
