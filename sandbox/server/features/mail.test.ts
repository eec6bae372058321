/*
 * Checks that the limit on a mailbox spares untaken rewards, and that a newcomer's first letters
 * fit the age of his account.
 */
import { expect, test } from "vitest";
import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { SandboxWorld } from "../SandboxWorld";
import { mail, post } from "./mail";

test("a full box keeps every letter whose reward nobody has taken", () => {
	const role = new SandboxWorld().enter();
	const send = (reward: string) =>
		post(role, {
			type: MAIL_TYPE.MAIL_TYPE_SYSTEM,
			from: "朝廷",
			title: "",
			content: "",
			reward,
		});
	const waiting = () =>
		mail.of(role).letters.filter(({ reward }) => reward).length;
	// A new box may already hold rewards, so the test compares with this count.
	const before = waiting();
	send('{"1":5}');
	// Far more than a box holds, so the older reward letter is pushed past the limit.
	for (let i = 0; i < 200; i++) send("");
	expect(waiting()).toBe(before + 1);
	expect(mail.of(role).letters.length).toBeLessThan(100);
});

test("nobody but the court has written to who has just arrived", () => {
	const senders = (daysOld: number) =>
		new Set(
			mail
				.of(new SandboxWorld().enter({ daysOld }))
				.letters.map(({ type }) => type),
		);
	const { MAIL_TYPE_SYS, MAIL_TYPE_SYSTEM } = MAIL_TYPE;
	expect(senders(0)).toEqual(new Set([MAIL_TYPE_SYSTEM, MAIL_TYPE_SYS]));
	expect(senders(7)).toEqual(new Set(Object.values(MAIL_TYPE).slice(1)));
});
