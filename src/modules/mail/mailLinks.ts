import { MAIL_SHOW_TYPE, MAIL_TYPE } from "#core/enum/TypeEnum";
import { escapeMarkup } from "#engine/richMarkup";
import { lang } from "#static_data/lang";

const LINK = /<a href='([^'\n]+?)'>[^\n]+?<\/a>/gi;

/** What the client writes on a link, by kind; links of other kinds stay as they are. */
const LABELS: Partial<Record<number, string>> = {
	[MAIL_SHOW_TYPE.BATTLE_REPORT]: "dialog.mail.type.battle",
	[MAIL_SHOW_TYPE.BATTLE_REPORT1]: "dialog.mail.type.battle",
	[MAIL_SHOW_TYPE.CORPS_REPORT]: "dialog.mail.type.battle",
	[MAIL_SHOW_TYPE.ARENA_REPORT]: "dialog.mail.type.battle",
	[MAIL_SHOW_TYPE.ATTACK_REPORT]: "dialog.mail.text9",
	[MAIL_SHOW_TYPE.CITY_ATTACK_REPORT]: "dialog.mail.text9",
};

/** The parts of a link's parameter: "report:6,1234,host" is a report (6) with two fields. */
export function readLink(parameter: string): {
	kind: number;
	fields: string[];
} {
	const [first = "", ...fields] = parameter.split(",");
	return { kind: Number(first.split(":")[1]), fields };
}

/** Turns the links that the server writes into runs that can be tapped. */
export const withLinks = (content: string): string =>
	content.replace(LINK, (written: string, parameter: string) => {
		const label = LABELS[readLink(parameter).kind];
		return label
			? `<on click="_reportClick" param="${parameter}"><color=#11cf6f>[${lang(label)}]</color></on>`
			: written;
	});

/** The rich text of a mail. What a player has written is shown as it stands, without links. */
export const shownContent = (type: number, content: string): string =>
	type === MAIL_TYPE.MAIL_TYPE_PLAYER
		? escapeMarkup(content)
		: withLinks(content);
