import { MAIL_SHOW_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { isReportPlace } from "#utils/reportPlace";
import { openView } from "#utils/ui";
import { readLink } from "./mailLinks";
import { strikeBack } from "./strikeBack";

type Action = (first: string, second: string) => void;

/** Shows a report, unless the link names none. */
const replay =
	(show: Action): Action =>
	(id, host) => {
		if (isReportPlace(id, host)) show(id, host);
	};

const showBattle = replay((id, host) =>
	openView(ViewModule.BATTLE_VIEW, id, host),
);

/** What a link does, by its kind. */
const ACTIONS: Partial<Record<number, Action>> = {
	[Kind.GENERAL_INFO]: (player_name) =>
		send(P.C_2_S_FOLLOWER_INFO, { player_name }),
	[Kind.BATTLE_REPORT]: showBattle,
	[Kind.BATTLE_REPORT1]: showBattle,
	[Kind.CORPS_REPORT]: replay((id) =>
		openView(ViewModule.BATTLE_GROUP_VIEW, id),
	),
	[Kind.ARENA_REPORT]: replay((id) =>
		openView(ViewModule.ARENA_CHALLENGE_UI, id, id),
	),
	[Kind.ATTACK_REPORT]: strikeBack,
	[Kind.CITY_ATTACK_REPORT]: (server_id, acc_id) =>
		send(P.C_2_S_NEWWORLD_ATTACK_PLAYER, {
			acc_id,
			server_id,
		}),
};

/** The text of a mail, whose links lead to players and battles. */
export class MailTextItem extends Component {
	override onLoad(): void {
		this.node
			.get(RichText)
			?.onLink("_reportClick", (link) => this._reportClick(link));
	}

	_reportClick(link: string): void {
		const { kind, fields } = readLink(link);
		ACTIONS[kind]?.(fields[0] ?? "", fields[1] ?? "");
	}
}
