/*
 * Wires the buttons under a battle's result that hand its report to others. A chat button sends a
 * line to its channel unless the role may not talk there, and the copy button puts an address on
 * the clipboard.
 */
import { refusalOf } from "#cache/chat/mayTalk";
import { sayInChat } from "#cache/chat/sayInChat";
import { ChatMsgType as Channel, ChatShowType } from "#core/enum/ChatEnum";
import { CropsStateEnum } from "#core/enum/CropsEnum";
import { PushButton } from "#core/look/PushButton";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { PlayableReport } from "#utils/BattleReport";
import { BattleUtil } from "#utils/BattleUtil";
import { toast, warn } from "#utils/ui";

/** The buttons that pass a report on: to a chat channel, or as an address. */
export class ReportSharing extends Component {
	show(report: PlayableReport): void {
		const { node } = this;
		const { crops, newWorld, peers } = app.role;
		const list = node.need("share_list");
		node.part("share_btn", Button).onClick(() => {
			list.active = !list.active;
		});
		// Offered only to a role that is in a crops, as the next one is only during a season.
		list.need(`chat_${Channel.CHAT_CROPS}`).active =
			crops.cropsState === CropsStateEnum.CROPS;
		list.need(`chat_${Channel.CHAT_REDLAND_COUNTRY}`).active =
			newWorld.isInSeason;
		for (const button of list.all(PushButton))
			button.onClick(() => {
				list.active = false;
				// The channel is read from the node's name, "chat_" and then its number, so each
				// PushButton in the list must be named that way; another name would give NaN.
				share(report, Number(button.node.label.replace("chat_", "")));
			});

		const { douyinBase } = MinGameCtl.instance;
		const copy = node.part("copy_btn", PushButton);
		if (douyinBase) copy.text = "分享视频";
		copy.onClick(() => {
			SDKMgr.instance.copyToClipBoard(
				peers.reportShareAddress(report.reportId, report.host),
			);
			// Comes on top of the copying: where douyinBase exists, one tap does both, and the
			// button's text names the video.
			douyinBase?.shareVideo();
		});
	}
}

function share(
	{ reportId, host, atker, defenser }: PlayableReport,
	channel: number,
): void {
	// The refusal is the key of a text that says why; without one, the message goes out.
	const refusal = refusalOf(channel);
	if (refusal) {
		warn(lang(refusal));
		return;
	}
	const address = BattleUtil.sendChatBattlePath(reportId, host);
	// One line with commas between its parts: the address, then the attacker's name, then the
	// defender's. The type marks it as a report, not plain talk.
	sayInChat(channel, [address, atker.name, defenser.name].join(","), {
		type: ChatShowType.PERSONAL_REPORT,
	});
	toast(lang("battle.share.new") + lang("lk.tech.text5"));
}
