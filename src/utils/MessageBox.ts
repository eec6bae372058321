import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import type { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { Protocol } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";
import { Formula } from "./Formula";
import { MessageBoxOption } from "./MessageBoxOption";

const GOLD_PICTURE = "<img src='res_2' height=50 width=50/>";
const COOLDOWN_TITLE = "4144";

/** Asks the player before something is done. */
export class MessageBox {
	/** Opens a box, or goes on at once when the player asked not to be asked again. */
	static Show(content: string, option?: Partial<MessageBoxOption>): void;
	static Show(
		content: string,
		title?: number | string | null,
		success?: () => void,
		fail?: () => void,
	): void;
	static Show(
		content: string,
		given: Partial<MessageBoxOption> | number | string | null = null,
		success: (() => void) | null = null,
		fail: (() => void) | null = null,
	): void {
		const isOption = typeof given === "object" && given !== null;
		const option = isOption ? given : { title: given, success, fail };
		ask(ViewModule.MESSAGE_BOX_VIEW, new MessageBoxOption(content, option));
	}

	/** Whether the player has asked not to be asked again. */
	static isSilenced(kind: ConsumeTipEnum = ConsumeTipEnum.WITHOUT): boolean {
		return kind > ConsumeTipEnum.WITHOUT && app.role.tipSetting.getResult(kind);
	}

	/** The same with a row for each kind of goods that the action needs. */
	static ShowWithItems(
		content: string,
		option: Partial<MessageBoxOption>,
	): void {
		ask(
			ViewModule.MESSAGE_BOX_WITH_ITEMS_VIEW,
			new MessageBoxOption(content, option),
		);
	}

	/** Sells the end of a cool-down for gold. */
	static showKillCDTime(
		kind: CDTimeEnum,
		discount: DISCOUNT_TYPE,
		queueIndex = 0,
	): void {
		const { role } = app;
		const seconds =
			kind === CDTimeEnum.BUILD
				? role.mainCity.getBuildTeamTime(queueIndex)
				: countdowns.getCDTime(kind);
		const cost = Formula.getKillCDPrice(kind, seconds, discount);
		if (seconds <= 0) warn(lang("error.train.error7"));
		else if (role.gold < cost)
			warn(
				`${lang("sysset.notice.text10")}${cost}${lang("sysset.notice.text11")}`,
			);
		else sellCooldown(kind, queueIndex, cost);
	}
}

function sellCooldown(
	kind: CDTimeEnum,
	queueIndex: number,
	cost: number,
): void {
	const buy = () =>
		send(Protocol.C_2_S_DELETE_CD_TIME, {
			cd_type: kind,
			index: queueIndex,
		});
	const content = lang("bug.text3", GOLD_PICTURE, `*${cost}`);
	MessageBox.Show(content, {
		title: COOLDOWN_TITLE,
		success: buy,
		// Only the build queues' question can be switched off.
		consumeTip:
			kind === CDTimeEnum.BUILD
				? ConsumeTipEnum.BUILD_COLD_DOWN
				: ConsumeTipEnum.WITHOUT,
	});
}

function ask(view: string, option: MessageBoxOption): void {
	const { success, cost, consumeTip } = option;
	option.success = () => {
		if (cost > 0 && app.role.gold < cost)
			warn(lang("dialog.ancientCity.text67"));
		else success?.();
	};
	if (MessageBox.isSilenced(consumeTip)) option.success();
	else openView(view, option);
}
