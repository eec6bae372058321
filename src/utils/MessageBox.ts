import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import type { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { countdowns } from "#framework/countdowns";
import { Protocol } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";
import { Formula } from "./Formula";
import { MessageBoxOption } from "./MessageBoxOption";
import { StringUtil } from "./StringUtil";

const GOLD_PICTURE = "<img src='res_2' height=50 width=50/>";
const COOLDOWN_TITLE = "4144";

/** Asks the player before something is done. */
export class MessageBox {
	/** Opens a box, or goes on at once when the player asked not to be asked again. */
	static Show(option: MessageBoxOption): void;
	static Show(
		content: string,
		title?: number | string | null,
		success?: (() => void) | null,
		fail?: (() => void) | null,
		confirmLabel?: string | null,
		tips?: string | null,
		consumeTip?: ConsumeTipEnum | null,
		noCancel?: boolean,
	): void;
	static Show(
		content: string | MessageBoxOption,
		title: number | string | null = null,
		success: (() => void) | null = null,
		fail: (() => void) | null = null,
		confirmLabel: string | null = null,
		tips: string | null = null,
		consumeTip: ConsumeTipEnum | null = null,
		noCancel = false,
	): void {
		const option =
			typeof content === "string"
				? Object.assign(new MessageBoxOption(content), {
						title,
						success,
						fail,
						confirmLabel,
						tips,
						consumeTip: consumeTip ?? ConsumeTipEnum.WITHOUT,
						noCancel,
					})
				: content;
		ask(ViewModule.MESSAGE_BOX_VIEW, option);
	}

	/** The same with a row for each kind of goods that the action needs. */
	static ShowWithItems(option: MessageBoxOption): void {
		ask(ViewModule.MESSAGE_BOX_WITH_ITEMS_VIEW, option);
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
	if (!calendar.getShowNoctice(kind)) {
		buy();
		return;
	}
	const content = StringUtil.format(
		lang("bug.text3"),
		GOLD_PICTURE,
		`*${cost}`,
	);
	const option = Object.assign(new MessageBoxOption(content), {
		title: COOLDOWN_TITLE,
		success: buy,
	});
	// Only the build queues' question can be switched off.
	if (kind === CDTimeEnum.BUILD) {
		option.consumeTip = ConsumeTipEnum.BUILD_COLD_DOWN;
		MessageBox.Show(option);
	} else openView(ViewModule.MESSAGE_BOX_VIEW, option);
}

function ask(view: string, option: MessageBoxOption): void {
	const { success, cost, consumeTip } = option;
	option.success = () => {
		if (cost > 0 && app.role.gold < cost)
			warn(lang("dialog.ancientCity.text67"));
		else success?.();
	};
	const isSilenced =
		consumeTip > ConsumeTipEnum.WITHOUT &&
		app.role.tipSetting.getResult(consumeTip);
	if (isSilenced) option.success();
	else openView(view, option);
}
