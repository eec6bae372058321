import type { RaidGeneral, RaidMember } from "#cache/CrossBattle";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { MessageBox } from "#utils/MessageBox";

/** Lets the leader send a member away, once he has confirmed. */
export function askToKick(
	{ accid, serverNameLen, serverName }: RaidMember | RaidGeneral,
	name: string,
	afterwards?: () => void,
): void {
	MessageBox.Show(lang("crossBattle.text25", escapeMarkup(name)), null, () => {
		app.role.crossBattle.msg.kickMemberReq(accid, serverNameLen, serverName);
		afterwards?.();
	});
}
