/*
 * Makes the links in a mail's text act when they are tapped. The tapped link's parameter is split
 * into a kind and fields, and the kind picks an action from a table: a request, a battle report or
 * a counter-attack. The outcome of a counter-attack comes later as a message of its own, which
 * onLoad listens for and which leads to the battle's report or to a notice of refusal.
 */
import { MAIL_SHOW_TYPE } from "#core/enum/TypeEnum";
import { SingleRequest } from "#core/view/SingleRequest";
import { tellOutcome } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { tellRefusal } from "#utils/refusal";
import { isReportPlace } from "#utils/reportPlace";
import { readLink } from "./mailLinks";
import { strikeBack } from "./strikeBack";

/** The one refusal of a counter-attack on the season map that has a text. */
const EXPLAINED_ERROR = 4;

type Action = (first: string, second: string) => void;

/** Shows a report, unless the link names none. */
const replay =
	(show: Action): Action =>
	(id, host) => {
		if (isReportPlace(id, host)) show(id, host);
	};

/**
 * The role is looked up when a link is tapped, not when this module loads.
 */
const showBattle = replay((id, host) => app.role.battle.showBattle(id, host));

/** What a link does, by its kind. */
const ACTIONS: Partial<Record<number, Action>> = {
	[MAIL_SHOW_TYPE.GENERAL_INFO]: (player_name) =>
		new SingleRequest().send(P.C_2_S_FOLLOWER_INFO, { player_name }),
	[MAIL_SHOW_TYPE.BATTLE_REPORT]: showBattle,
	[MAIL_SHOW_TYPE.BATTLE_REPORT1]: showBattle,
	[MAIL_SHOW_TYPE.CORPS_REPORT]: replay((id) =>
		app.role.battle.showBattleGroup(id),
	),
	[MAIL_SHOW_TYPE.ARENA_REPORT]: replay((id) =>
		app.role.battle.showBattleChallenge(id),
	),
	[MAIL_SHOW_TYPE.ATTACK_REPORT]: strikeBack,
	// The link names the server first and the account second: fields "s1" and "7" become server_id
	// "s1" and acc_id "7".
	[MAIL_SHOW_TYPE.CITY_ATTACK_REPORT]: (server_id, acc_id) =>
		send(P.C_2_S_NEWWORLD_ATTACK_PLAYER, {
			acc_id,
			server_id,
		}),
};

/** The text of a mail, whose links lead to players and battles. */
export class MailTextItem extends Component {
	override onLoad(): void {
		// The name must match the click attribute that withLinks writes, or taps reach no handler.
		this.node
			.get(RichText)
			?.onLink("_reportClick", (link) => this._reportClick(link));
		tellOutcome(P.S_2_C_NEWWORLD_ATTACK_ENEMY, (answer) => {
			const { error, report_id, add_ress } = answer;
			// showBattle takes its id as text, as links give it, so the id is converted here.
			if (error <= 0) showBattle(String(report_id), add_ress);
			else
				tellRefusal(
					error === EXPLAINED_ERROR ? "battle.failed.text6" : undefined,
				);
		});
	}

	_reportClick(link: string): void {
		const { kind, fields } = readLink(link);
		// "report:6,1234,host" runs the action of kind 6 with "1234" and "host". A kind without an
		// entry, or NaN from a parameter without a colon, does nothing; absent fields become empty
		// strings.
		ACTIONS[kind]?.(fields[0] ?? "", fields[1] ?? "");
	}
}
