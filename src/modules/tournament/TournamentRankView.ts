/*
 * Shows the tournament ranking, which the server sends in pieces. A begin message empties the
 * collected players, each chunk adds to them, and the end message draws the list together with the
 * player's own row. Nothing is drawn between begin and end, so a half-received ranking isn't
 * shown. The same row class serves the list and the own row.
 */
import { RankLine } from "#core/common/RankLine";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { askDaily, receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { TournamentPlayer } from "./season";

const COUNTRIES: readonly number[] = [
	COUNTRY_TYPE.SHU,
	COUNTRY_TYPE.WU,
	COUNTRY_TYPE.WEI,
];

/** The tournament's players by their points. */
export class TournamentRankView extends PopView {
	override onLoad(): void {
		// Lives in the closure of the handlers, not in a field, as nothing else reads it.
		let players: TournamentPlayer[] = [];
		receive(this, P.S_2_C_TOURNAMENT_LOAD_RANK_BEGIN, () => {
			// Without a fresh array, a second load would add the same players again.
			players = [];
		});
		receive(this, P.S_2_C_TOURNAMENT_LOAD_RANK, (chunk) =>
			players.push(...chunk.players),
		);
		receive(this, P.S_2_C_TOURNAMENT_LOAD_RANK_END, () => {
			// The own row is taken from the received players, so a player who isn't among them has
			// it hidden.
			const own = players.find(isSelf);
			const ownRow = this.node.part("bg/own", TournamentRankRowView);
			ownRow.node.active = own !== undefined;
			if (own) ownRow.setData(own);
			this.node.need("empty").active = !players.length;
			this.node
				.part("bg/list", RecyclingList)
				.of(TournamentRankRowView)
				.setData(players);
		});
		askDaily(this, () => send(P.C_2_S_TOURNAMENT_LOAD_RANK, {}));
	}
}

const isSelf = ({ acc_id }: TournamentPlayer) => acc_id === app.role.accId;

export class TournamentRankRowView extends ListItem<TournamentPlayer> {
	override setData(player: TournamentPlayer): void {
		const line = this.node.part("line", RankLine);
		const isOwn = isSelf(player);
		line.setData({
			rank: player.rank,
			name: player.name,
			country: COUNTRIES.includes(player.country_id)
				? player.country_id
				: undefined,
			avatar: [player.img_type, player.img_id],
			note: `[${player.server_name}]`,
			values: [
				lang("athletics.rank.text3", player.level),
				lang("athletics.rank.text4", player.power),
				lang("new.city.battle.help.text99", player.integral),
			],
			isOwn,
		});
		// Both cases set a colour, so a row that showed the player before doesn't keep the
		// highlight when it is given somebody else.
		for (const label of [
			line.node.part("who/texts/name", Label),
			...line.node.need("values").all(Label),
		])
			label.color = isOwn ? colors.gain : colors.title;
	}
}
