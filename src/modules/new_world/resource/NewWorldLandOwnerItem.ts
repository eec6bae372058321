/*
 * Switches a seat among three child nodes, of which one is active after each call. Locking needs
 * no data and a free seat takes a tap handler, while refreshOccupire also fills in the flag,
 * server, level, name and power of the occupier.
 */
import { shortAmount } from "#core/look/amounts";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { bannerOf } from "#modules/new_world/places";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";

export type Owners = ReceivedRecord<typeof P.S_2_C_NEWWORLD_MINE_OWNER_INFO>;

/** A seat on a big land: closed, free to take, or taken. */
export class NewWorldLandOwnerItem extends Component {
	/** From 1. */
	pos = 0;

	lock(): void {
		this.showOnly("locked");
	}

	occupy(onTap: () => void): void {
		this.showOnly("free");
		this.node.part("free", Button).onClick(onTap);
	}

	refreshOccupire(
		{ server_name, name, level, power }: Owners["occupier_ary"][number],
		country: number,
	): void {
		const { node } = this;
		this.showOnly("taken");
		// The flag goes by the country the caller passes, apart from the seat's own record.
		node.part("taken/flag", Sprite).path = bannerOf(country);
		node.part("taken/server", Label).text = `[${server_name}] Lv${level}`;
		node.part("taken/name", Label).text = name;
		node.part("taken/power", Label).text =
			lang("dialog.ancientCity.text27") + shortAmount(power);
	}

	/**
	 * The state has to be one of the three names below; any other would hide them all.
	 */
	private showOnly(state: string): void {
		for (const name of ["locked", "free", "taken"])
			this.node.need(name).active = name === state;
	}
}
