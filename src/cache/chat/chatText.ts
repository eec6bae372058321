import { ChatShowType, InviteType, TYPED } from "#core/enum/ChatEnum";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";

/** Stands before the fields of an invitation. */
const INVITATION = /multibattle\.label\.attackLink(\d+)([^"<>]*)/g;
const REPORT = /^(http:\/\/[\w.:-]*\/BattleReport\/[\w.?=-]+),([^,]*),(.*)$/;
const FACE = /&amp;([12]\d)/g;
/** How an invitation colours the names of goods, once it has been escaped. */
const FONT = /&lt;font color='(#[\da-f]{6})'>([^<>]*?)&lt;\/font>/gi;
/** Whoever wrote many of them would fill everybody's screen. */
const LINE_BREAKS = /(?:[\n\r\u2028\u2029]|<\/?\s*br\b[^<>]*>)+/gi;
const FACE_IMAGE = /<img src='face_(\d+)'[^>]*>/g;
const LINK_COLOR = "#3ab683";

const invitations: ReadonlySet<number> = new Set(Object.values(InviteType));

/** A run of rich text that can be tapped: a kind of link, its fields, and what is written on it. */
export const chatLink = (parameter: string, label: string): string =>
	`<on click="_chatItemClick" param="${parameter}"><color=${LINK_COLOR}>${label}</color></on>`;

/** The rich text of a message, without line breaks. What players have written themselves can hold no markup. */
export function shownText(type: number, content: string): string {
	const line = content.replace(LINE_BREAKS, " ");
	if (type === TYPED) return typedText(line);
	return type === ChatShowType.PERSONAL_REPORT ? reportText(line) : line;
}

/** The same in plain words, for places that have no room for pictures. */
export const plainWords = (shown: string): string =>
	shown
		.replace(FACE_IMAGE, (_, id: string) => `[${faceName(id).slice(1)}]`)
		.replace(/<[^>]*>/g, "")
		.replace(/\s+/g, " ");

function typedText(content: string): string {
	const words = escapeMarkup(content).replace(
		FACE,
		"<img src='face_$1' width=30 height=30/>",
	);
	const linked = words.replace(
		INVITATION,
		(written, kind: string, fields: string) =>
			invitations.has(Number(kind))
				? chatLink(kind + fields, lang("multibattle.label.attackLink"))
				: written,
	);
	return linked === words
		? words
		: linked.replace(FONT, "<color=$1>$2</color>");
}

/** A fight that somebody shares: where its report lies, and who fought whom. */
function reportText(content: string): string {
	const [, address, attacker, defender] = REPORT.exec(content) ?? [];
	if (!address) return escapeMarkup(content);
	const who = escapeMarkup(`${attacker} VS ${defender} `);
	const link = `${ChatShowType.PERSONAL_REPORT},${address}`;
	return who + chatLink(link, lang("athletics.topthree.text5"));
}

/** What stands for a face in a typed text. */
export const faceName = (id: number | string): string =>
	app.staticData.types.geFaceTypeData(id)?.name ?? "";
