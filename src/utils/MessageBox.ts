import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";
import { MessageBoxOption } from "./MessageBoxOption";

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
		ask(V.MESSAGE_BOX_VIEW, new MessageBoxOption(content, option));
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
		ask(V.MESSAGE_BOX_WITH_ITEMS_VIEW, new MessageBoxOption(content, option));
	}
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
