/*
 * Fills one row of the mail list from a mail record and switches its look when the row is
 * selected. initItem writes every part that depends on the record, for read and unread alike, so
 * the same row can be filled again with another mail. Selection is separate and changes through
 * setSelect alone. The record itself is not kept.
 */
import type { MailRecord } from "#cache/Mail";
import { MAIL_TYPE, SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";

const CATEGORIES: Partial<Record<number, string>> = {
	[MAIL_TYPE.MAIL_TYPE_PLAYER]: "dialog.mail.type.player",
	[MAIL_TYPE.MAIL_TYPE_SYS]: "dialog.mail.type.sys",
	[MAIL_TYPE.MAIL_TYPE_SYSTEM]: "dialog.mail.type.sys",
	[MAIL_TYPE.MAIL_TYPE_BATTLE]: "dialog.mail.type.battle",
};
const TITLE_LENGTH = 9;

/** A mail in the list: kind, title, time, whether it has been read and holds a reward. */
export class MailItem extends Component {
	initItem(record: MailRecord): void {
		this.node.label = String(record.id);
		const category = CATEGORIES[record.type];
		const title = `[${category ? lang(category) : ""}] ${record.title}`;
		// The cut comes after the prefix is joined on, so brackets and category use up part of the
		// nine characters: "[系统] " takes five and leaves four for the title. Spreading the string
		// counts code points, so an emoji is not split.
		this.label("title").text = [...title].slice(0, TITLE_LENGTH).join("");
		this.label("time").text = timeOf(record);
		// The mark goes once the reward has been claimed, even though the record still names it.
		this.child("reward").active = record.reward !== "" && !record.get_state;
		this.showRead(record.state !== 0);
	}

	setSelect(selected: boolean): void {
		this.child("d604").active = selected;
		this.label("title").color = selected ? "#feffaa" : colors.body;
	}

	private showRead(isRead: boolean): void {
		// Both groups follow the same flag, so read and unread nodes are never shown together.
		for (const name of ["bg", "msg"]) this.child(name).active = !isRead;
		for (const name of ["read_bg", "read_status"])
			this.child(name).active = isRead;
	}

	private child(name: string): SceneNode {
		return this.node.need(name);
	}

	private label(name: string): Label {
		return this.node.part(name, Label);
	}
}

function timeOf({ year, season, send_time }: MailRecord): string {
	// Hours run on past a day: 93,784 seconds end in 26:03:04.
	return `${year} ${lang(`season${season}`)} ${DateTimeUtil.downTime(send_time, SHOW_DOWN_TIME_TYPE.COLON, false)}`;
}
