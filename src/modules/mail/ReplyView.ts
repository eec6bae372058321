/*
 * Lets the player write a mail and sends it. init fills in recipient and title, onLoad ties the
 * confirm button to send and to the two required fields, and send checks these once more. The
 * notice and the closing follow right after the request, without waiting for the server's answer.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { readyWhile } from "#core/look/readyWhile";
import { leadByKeys, textOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { EditBox } from "#engine/EditBox";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { toast, warn } from "#utils/ui";

/** Writes a mail to another player. */
export class ReplyView extends PopView {
	override init(name = "", title = ""): void {
		this.field("role_name").text = name;
		this.field("title_txt").text = title;
	}

	override onLoad(): void {
		this.node.part("bg/buttons", ConfirmRow).onConfirm(() => this.send());
		leadByKeys(this.node, "btnConfirm");
		// The title is not required, because send makes one from the content.
		readyWhile(this.node, "btnConfirm", () =>
			["role_name", "content_txt"].every((name) => textOf(this.node, name)),
		);
	}

	private send(): void {
		// The name is not trimmed, unlike title and content: a player's name may begin or end with
		// a space, and without it the mail would miss him.
		const recvName = this.field("role_name").text;
		const title = this.field("title_txt").text.trim();
		const content = this.field("content_txt").text.trim();
		const missing = !recvName
			? "请填写收信人"
			: !content
				? "请写下信的内容"
				: "";
		// Content of nothing but spaces ends here too; the window stays open with what has been
		// typed.
		if (missing) {
			warn(missing);
			return;
		}
		// A blank title becomes the first eight code points of the content: "久违了，一切安😀好" is headed
		// "久违了，一切安😀".
		send(P.C_2_S_SEND_MAIL, {
			recvName,
			title: title || [...content].slice(0, 8).join(""),
			content,
		});
		toast("信件已送出");
		this.disposeSelf();
	}

	private field(name: string): EditBox {
		return this.node.part(`bg/${name}`, EditBox);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.MAIL_REPLY_PANEL]: ReplyView;
	}
}
