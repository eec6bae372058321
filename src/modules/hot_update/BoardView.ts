import type { CommonDialogView } from "#core/common/CommonDialogView";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { partOf } from "#core/view/lookup";
import { ViewBase } from "#core/view/ViewBase";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";

/** Tells why the game cannot be played at present. */
export class BoardView extends ViewBase {
	/** The callback runs when the player has read it. */
	override init(
		dialog: CommonDialogView,
		text: string,
		onRead: () => void = () => {},
	): void {
		Object.assign(dialog, {
			title: "公告",
			confirmTitle: "重试",
			singleBtn: true,
			closeCallback: onRead,
		});
		partOf(this.node, "detail", RichText).text = text
			.split("\n")
			.map(escapeMarkup)
			.join("<br/>");
	}

	override get coversScreen(): boolean {
		return false;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMON_BOARD_VIEW]: BoardView;
	}
}
