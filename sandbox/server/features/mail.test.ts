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
	const before = waiting();
	send('{"1":5}');
	for (let i = 0; i < 200; i++) send("");
	expect(waiting()).toBe(before + 1);
	expect(mail.of(role).letters.length).toBeLessThan(100);
});
