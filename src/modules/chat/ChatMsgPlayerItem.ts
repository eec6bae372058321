/*
 * Fills a pooled chat row for a player's line: name, time, portrait and flag first, then the text
 * on its paper. The text is measured before anything is sized, since the paper follows the text
 * and the row's height follows the paper. ChatRows stacks the rows by that height.
 */
import type { ChatMessage } from "#cache/ChatMgr";
import { CountryFlag } from "#core/common/CountryFlag";
import { ChatMsgType as Channel, PrivateMsgType } from "#core/enum/ChatEnum";
import type { GeneralAvatarTypeEnum } from "#core/enum/GeneralEnum";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { ChatItem } from "./ChatItem";
import { ChatMsgBase } from "./ChatMsgBase";
import { onPaper } from "./paperColors";

/** Longer lines are broken. */
const LONGEST = 450;
/**
 * A text 455 wide reaches LONGEST but still fits on one line; one of 600 is broken.
 */
const TEXT_WIDTH = 460;
/** From the edge of the paper to the text. */
const MARGIN = { x: 14, y: 8 };
/** Room for portrait and name. */
const LEAST = 66;

/** Names of honours by `title_type`; the number tells which of them. */
const TITLES: Readonly<Record<number, (officer: number) => string>> = {
	// Numbers outside 1 to 3 give an empty title, and nameLine then leaves out the brackets too.
	1: (officer) =>
		officer > 0 && officer <= 3
			? (app.staticData.nationPosJson.findItem(officer)?.name ?? "")
			: "",
	2: (officer) => (officer > 0 ? lang(`arean.title.text0${officer}`) : ""),
	3: () => lang("wordboss.title.text01"),
};

/** What a player has said, on paper beside his portrait. */
export class ChatMsgPlayerItem extends ChatMsgBase {
	override setData(message: ChatMessage): void {
		super.setData(message);
		const { node } = this;
		node.part("name", RichText).text = nameLine(message);
		node.part("time", Label).text = message.time;
		const portrait = Formula.generalIcon(
			(message.img_type ?? 0) as GeneralAvatarTypeEnum,
			message.img_id ?? 0,
		);
		node.part("portrait/picture", Sprite).replaceBy(portrait ?? "");
		node.part("country", CountryFlag).country = message.country_id ?? 0;
		this.write(message.show_content);
	}

	/**
	 * Hides the paper but keeps the row's height, so rows can be placed before their texts appear.
	 */
	override showMsgTxt(isShown: boolean): void {
		this.node.need("paper").active = isShown;
	}

	/** The paper is as large as its text, the row as high as both. */
	private write(words: string): void {
		const paper = this.node.need("paper");
		const text = paper.part("text", RichText);
		paper.part("text", ChatItem).initData(this);
		// A reused row may still have a limit from its last text; 0 lifts it, so the natural width
		// is measured.
		text.setFields({
			text: `<outline width=0>${onPaper(words)}</outline>`,
			maxWidth: 0,
		});
		if (text.node.width >= LONGEST) text.maxWidth = TEXT_WIDTH;
		const { width, height } = text.node;
		paper.resize(width + 2 * MARGIN.x, height + 2 * MARGIN.y);
		// Positions count from the paper's anchor: with anchor 0 the text starts at 14, with
		// anchor 1 and a width of 200 at -186.
		const left = -paper.anchorX * paper.width + MARGIN.x;
		text.node.position.set(left, -MARGIN.y);
		// Paper at y -30 and 60 high needs 90; if only 20 high, the row still gets 66.
		this.node.height = Math.max(LEAST, paper.height - paper.y);
	}
}

function nameLine(message: ChatMessage): string {
	const { msg_type, server_name, playerType, playerName = "" } = message;
	// A private line of kind YOU_SAY carries the role's own name instead of playerName.
	const isToOther =
		msg_type === Channel.CHAT_PRIVATE && playerType === PrivateMsgType.YOU_SAY;
	const title = TITLES[message.title_type ?? 0]?.(message.officer ?? 0);
	return [
		`<img src='${100 + msg_type}' offset=-1 width=24 height=24/> `,
		title && `<color=#f0803c>[${title}]</color>`,
		server_name && `[${escapeMarkup(server_name)}]`,
		escapeMarkup(isToOther ? app.role.accName : playerName),
	].join("");
}
