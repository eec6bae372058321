/*
 * Fills the card of one rival and wires its challenge button. It checks nothing about the
 * challenge: the callback comes from ArenaView, which does the checks when the button is tapped.
 * It keeps no rival either, so a new one needs another call of init.
 */
import { MavoPath } from "#config/MavoPath";
import { Avatar } from "#core/common/Avatar";
import { ArenaCountry } from "#core/config/ArenaCountry";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { ArenaRivalInfo } from "#network/protocol/arena";
import type { RecordOf } from "#network/protocol/RecordType";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";

export type ArenaRival = RecordOf<typeof ArenaRivalInfo>;

/** The card of a rival whom the role may challenge. */
export class ArenaEnemyView extends Component {
	init(rival: ArenaRival, challenge: () => void): void {
		const { node } = this;
		const { server_id, acc_name } = rival.id;
		const border = ArenaCountry.COUNTRY[rival.country]?.border;
		// A rival whose server_id differs from the role's peerName gets a coloured mark before the
		// name.
		const mark =
			server_id === app.role.peers.peerName
				? ""
				: StringUtil.rich(`[${lang("chat.crossserver")}]`, "#febe36");
		node.part("npc/avatar", Avatar).show(rival.img_type, rival.img_id);
		// Without a known border the path is empty; joining the folder with undefined would name a
		// picture that doesn't exist.
		node.part("npc/country", Sprite).path = border ? MavoPath.UI + border : "";
		// The name is escaped because the label reads markup, and tags within a name would
		// otherwise take effect.
		node.part("npc_property/name", RichText).text = StringUtil.richOutLine(
			mark + StringUtil.rich(escapeMarkup(acc_name), "#ffffdd"),
		);
		node.part("npc_property/rank_value", Label).text = rival.rank;
		node.part("npc_property/level/value", Label).text = rival.level;
		node.part("npc_property/power/value", Label).text = rival.power;
		node.part("npc_property/challenge", Button).onClick(challenge);
	}
}
