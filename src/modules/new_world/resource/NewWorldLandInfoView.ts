/*
 * Shows the seats of one land and sends the role's requests about it. ask requests the owners, and
 * the reply reaches draw, which stores them and redraws the window. The occupy button and the free
 * seats go through tryToOccupy in the base class, which calls occupy here once its own checks
 * pass; occupy hands over to force when another country holds the land. These decisions rest on
 * the stored owners, so other messages about the land mostly lead back to ask.
 */
import { COUNTRY_TYPE, SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { receive, receiveOwn } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { secondsUntil } from "#modules/new_world/places";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { LEAST_TO_FOLLOW, landRate, MOST_TO_FORCE } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { ask, CHANGED, whileOpen } from "#utils/spend";
import { warn } from "#utils/ui";
import { askForHeld, LandWindow } from "./LandWindow";
import { holds } from "./lands";
import { NewWorldLandOwnerItem, type Owners } from "./NewWorldLandOwnerItem";

export const LAND_HEIGHT = 630;
/** With a line of text in place of the buttons. */
const OWN_LAND_HEIGHT = 546;

/** A land with five seats, to be occupied, joined, taken by force or plundered. */
export class NewWorldLandInfoView extends LandWindow {
	/**
	 * Unset until the first reply is drawn; until then occupy does nothing.
	 */
	private owners?: Owners;

	override onLoad(): void {
		this.node.part("bg/plunder/btn", Button).onClick(() => this.plunder());
		receiveOwn(this, P.S_2_C_NEWWORLD_MINE_OWNER_INFO, (owners) =>
			this.draw(owners),
		);
		receive(this, P.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE, () => this.ask());
		// Redraws from the stored owners without a new request; the plunders left are read from
		// app.role.
		receive(this, P.S_2_C_NEWWORLD_PLUNDER_MINE, () => {
			if (this.owners) this.draw(this.owners);
		});
		receive(this, P.S_2_C_NEWWORLD_OCCUPY_MINE, ({ result }) => {
			if (result === 0) this.ask();
		});
		receive(
			this,
			P.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST,
			({ index, occupy_info }) => {
				// Index and ident together name a land, so both must match before asking again.
				if (index === this.land.index && occupy_info.ident === this.land.ident)
					this.ask();
			},
		);
		// Reads the land through marker, which init must have set by now.
		this.ask();
	}

	protected ask(): void {
		send(P.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO, this.land);
	}

	protected occupy(): void {
		if (!this.owners) return;
		const { country_id, end_time, count } = this.owners;
		const left = secondsUntil(end_time);
		// Another country's land can only be forced. Otherwise a running occupation with less than
		// LEAST_TO_FOLLOW seconds left is too short to join, while one that has ended, with left
		// at 0 or below, passes. The occupy flag is true only when count is 0.
		if (country_id && country_id !== app.role.countryId) this.force(left);
		else if (left > 0 && left < LEAST_TO_FOLLOW)
			warn(lang("newWorld.redland.occupyFollowTimeError"));
		else
			send(P.C_2_S_NEWWORLD_OCCUPY_MINE, {
				...this.land,
				occupy: count === 0,
			})?.ifInDoubt(askForHeld);
	}

	private force(left: number): void {
		const { land } = this;
		const pause = secondsUntil(app.role.newWorld.resAttackTime);
		// The time left is checked before the cooldown, so a land held for too long gives that
		// warning even while the role must also wait.
		if (left > MOST_TO_FORCE) warn(lang("newWorld.redland.occupyTimeError"));
		else if (pause > 0)
			warn(
				lang(
					"newWorld.redland.forceOccupyInCooldown",
					DateTimeUtil.downTime(pause, SHOW_DOWN_TIME_TYPE.CHINESE),
				),
			);
		else
			ask(
				whileOpen(this, () => {
					// Read from the stored owners inside the callback, since a reply may have
					// replaced them after the button was pressed. A land that has become free or
					// ours no longer fits the question and yields CHANGED.
					const holder = this.owners?.country_id;
					if (!holder || holder === app.role.countryId) return CHANGED;
					return {
						question: lang("newWorld.redland.forceOccupy"),
						target: holder,
						reload: () => this.ask(),
						run: () => send(P.C_2_S_NEWWORLD_FORCE_OCCUPY_MINE, land),
					};
				}),
			);
	}

	private plunder(): void {
		if ((app.role.newWorld.personalRes?.plunder_num ?? 0) <= 0)
			warn(lang("newWorld.redland.timesOut"));
		else if (secondsUntil(this.marker.data?.protect_time ?? 0) > 0)
			warn(lang("newWorld.redland.alreadyPlunder"));
		else send(P.C_2_S_NEWWORLD_PLUNDER_MINE, this.land)?.ifInDoubt(askForHeld);
	}

	private draw(owners: Owners): void {
		const { node, marker } = this;
		const {
			countryId,
			newWorld: { personalRes },
		} = app.role;
		const { country_id, occupier_ary } = owners;
		const isOurs = country_id === countryId;
		const isHeld = holds(marker.page, marker.json);
		this.owners = owners;
		// Only our own land gets a rate from its number of occupiers and from whether the role
		// sits in position 1; other lands show the yield at rate 1.
		this.drawYield(
			isOurs
				? landRate(occupier_ary.length, isHeld && personalRes?.res_pos === 1)
				: 1,
			owners.end_time,
		);
		node.part("bg/plundered/value", Label).text = owners.plunder_res_num;
		node.part("bg/plunder/left_times", Label).text =
			lang("newWorld.redland.leftTimes") + (personalRes?.plunder_num ?? 0);
		node.need("bg").height = isOurs ? OWN_LAND_HEIGHT : LAND_HEIGHT;
		node.need("bg/occupy").active = !isOurs;
		// Neutral land can be occupied but not plundered, and our own land shows the tips in place
		// of both buttons.
		node.need("bg/plunder").active =
			!isOurs && country_id !== COUNTRY_TYPE.NEUTRAL;
		node.need("bg/tips").active = isOurs;
		node.part("bg/tips", Label).text = isHeld
			? "主公正驻守此地，收益期满后送达"
			: "#19007#";
		for (const seat of node
			.need("bg/owner_layout")
			.all(NewWorldLandOwnerItem)) {
			// Seats are matched by position, not by order in the list: with occupiers at 1 and 3,
			// seat 2 stays empty. An empty seat can be taken only on our own land and only if the
			// role does not already hold this one; otherwise it is locked.
			const occupier = occupier_ary.find(({ res_pos }) => res_pos === seat.pos);
			if (occupier) seat.refreshOccupire(occupier, country_id);
			else if (isOurs && !isHeld) seat.occupy(() => this.tryToOccupy());
			else seat.lock();
		}
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_LAND_INFO_VIEW]: NewWorldLandInfoView;
	}
}
