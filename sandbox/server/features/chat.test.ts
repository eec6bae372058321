/*
 * Runs three roles of two countries through a whole sandbox world and compares the lines that
 * reach each of them over four channels.
 */
import { expect, test } from "vitest";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { refusedWords } from "#sandbox/content/pack";
import { loginOf, SandboxWorld } from "../SandboxWorld";

test("everybody in the channel hears what is said, without refused words", () => {
	const world = new SandboxWorld();
	const heard: Record<string, string[]> = {};
	const enter = (name: string, country: number) => {
		world.game.createRole({ account: name, name, country, level: 50 });
		const connection = new Connection(world.dial, () => {});
		connection.connect("sandbox");
		world.settle();
		connection.send(P.C_2_S_LOGIN, loginOf(name));
		world.settle();
		const words: string[] = [];
		heard[name] = words;
		// Listening starts only after the login has settled, because arrival replays stored lines,
		// which would otherwise land in `words` and break the exact comparison.
		connection.on(
			P.S_2_C_CHAT_MSG,
			({ content }) => words.push(content),
			"test",
		);
		return (msg_type: number, content: string, contactPlayerName = "") => {
			const to = { server_id: "", contactPlayerName, contentTypeNum: 1 };
			connection.send(P.C_2_S_CHAT_MSG, { ...to, msg_type, type: 1, content });
			world.settle();
		};
	};
	const speak = enter("甲", 1);
	enter("乙", 1);
	enter("丙", 2);
	const [word = ""] = refusedWords();

	speak(Channel.CHAT_ALL, `一${word}`);
	speak(Channel.CHAT_COUNTRY, "二");
	speak(Channel.CHAT_PRIVATE, "三", "丙");
	// The speaker has no guild, so this line is dropped before anybody gets it, himself included.
	speak(Channel.CHAT_CROPS, "四");

	// Masking keeps the length: a refused word of two characters becomes two stars.
	const all = `一${"*".repeat(word.length)}`;
	expect(heard).toEqual({
		甲: [all, "二", "三"],
		乙: [all, "二"],
		丙: [all, "三"],
	});
});
