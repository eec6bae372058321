/*
 * Shows who has signed up for one battle area at a time. Calling show asks the server, while
 * expect just sets the heading and clears the rows for an answer that is already on its way. In
 * both cases the rows come in through the one handler registered in onLoad, which goes by the area
 * noted last.
 */
import type { GuildBattle } from "#cache/CorpBattle";
import { RowFrame } from "#core/look/RowFrame";
import { receive } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { areaOf, askSignedUp, type SignedUp } from "./battles";

/** Those who have signed up for the chosen guild battle. */
export class SignedUpList extends Component {
	private areaId = 0;

	override onLoad(): void {
		this.list.onRow((row, { acc_id, name, level }, index) => {
			row.ensure(RowFrame).isChosen = acc_id === app.role.accId;
			row.part("place", Label).text = index + 1;
			row.part("name", Label).text = name;
			row.part("level", Label).text = `Lv${level}`;
		});
		this.list.setData([]);
		receive(
			this,
			P.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE,
			({ world_area_id, player_info }) => {
				// An answer for an area chosen earlier may arrive after the choice has changed;
				// without this check its rows would stand under the new heading.
				if (world_area_id !== this.areaId) return;
				this.list.setData(player_info);
				this.node.need("empty").active = !player_info.length;
				this.node.part("empty/text", Label).text = "尚无人参战";
			},
		);
	}

	show(battle: GuildBattle): void {
		this.expect(battle);
		askSignedUp(battle);
	}

	/** The same for a list that somebody else has asked for. */
	expect(battle: GuildBattle): void {
		this.areaId = battle.world_area_id;
		this.node.part("heading/title", Label).text =
			`${areaOf(this.areaId)?.name ?? ""}参战名单`;
		this.list.setData([]);
		// Hidden until the answer comes, so that a list still on its way is not called empty.
		this.node.need("empty").active = false;
	}

	private get list(): RecyclingList<SignedUp> {
		return this.node.part("list", RecyclingList<SignedUp>);
	}
}
