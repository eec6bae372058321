import { expect, it, vi } from "vitest";
import { Frame } from "#core/look/Frame";
import { needed } from "#core/view/samples";
import { contains } from "#engine/boxes";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PROTOCOL_STRUCTS } from "#network/protocol/RecordType";
import type { Reply } from "#sandbox/server/Reply";
import { loneViews } from "../src/devViews";
import { takeFaults } from "../tools/test/faults";
import {
	enterForGuard,
	expectSome,
	guardedViews,
	WINDOW,
} from "./tools/enterForGuard";
import { shownNodes, standAlone } from "./tools/openAlone";

const LONGEST = 600_000;
const OPENING = 1500;
/** For the season's map, which is entered first. */
const LONGEST_OPENING = 5000;

/** Its servers come from the page, which a test doesn't have. */
const LEFT_OUT = "SERVER_VIEW";

/** What they list is there on every server. */
const NEVER_EMPTY: readonly number[] = [
	P.S_2_C_APPOINT_ITEM,
	P.S_2_C_HOLY_BATTLE_INFO,
	P.S_2_C_HOLY_BATTLE_TASK_INFO,
	P.S_2_C_LOAD_CROPS_TECHNOLOGY,
	P.S_2_C_NEWWORLD_TECHNOLOGY_INFO,
	P.S_2_C_PASSPORT_DAYLY_TASK_INFO,
	P.S_2_C_RED_PACKETS_BASE,
];

it(
	`no ${WINDOW} leaves a list empty without a word`,
	async () => {
		const game = await enterForGuard();
		vi.spyOn(game.world, "pass").mockImplementation(emptied);
		const bare: string[] = [];
		let explained = 0;
		for (const view of await guardedViews(({ name }) => name !== LEFT_OUT)) {
			const root = await standAlone(game, view, LONGEST_OPENING);
			await game.pass(OPENING);
			// Some samples need what is missing now, and say so.
			takeFaults();
			if (!root?.activeInTree) continue;
			for (const list of emptyLists(root)) {
				if (hasWords(list, root)) explained++;
				else bare.push(`${view.name}: ${list.path}`);
			}
		}
		expectSome(explained);
		expect(bare).toEqual([]);
	},
	LONGEST,
);

/** Their lists hold what has come while the client was watching. Before that, there may have been more. */
const KEPT_BY_CLIENT: Readonly<Record<string, string>> = {
	ASSISTANT_FINISH_VIEW: "empty",
	"COLORFUL_ACTIVITY_VIEW.boat": "log/empty",
	HIT_TANK_HISTORY_VIEW: "empty",
	SEVENSTAR_SAVE_VIEW: "empty",
	tab6: "log/none",
	tab43: "noLog",
};

it("no window says that nothing has happened where it can't know", async () => {
	const game = await enterForGuard();
	const denials: string[] = [];
	for (const view of await loneViews(({ name }) => name in KEPT_BY_CLIENT)) {
		const root = needed(await standAlone(game, view, LONGEST_OPENING));
		await game.pass(OPENING);
		const place = KEPT_BY_CLIENT[view.name];
		const message = root.all(Label).filter(({ node }) => {
			const path = `${node.path}/`;
			return path.includes(`/${place}/`);
		});
		expect(message, view.name).not.toEqual([]);
		for (const { text } of message)
			if (/尚未|还没|暂无|没有/.test(text))
				denials.push(`${view.name}: ${text}`);
	}
	expect(denials).toEqual([]);
});

/** The same message with nothing in its lists of records. */
function emptied(message: Reply): Reply {
	const type = PROTOCOL_STRUCTS.get(message.id);
	if (!type || NEVER_EMPTY.includes(message.id)) return message;
	const values = { ...message.values };
	for (const [at, name] of type.fields.entries()) {
		const { clazz, length = 0, length_key } = type.declared[name] ?? {};
		const size = length_key ?? (length < 0 && type.fields[at - 1]);
		if (!clazz || !size) continue;
		values[name] = [];
		delete values[size];
	}
	// Some lists lie behind the fields.
	if (!("dataLen" in values)) return { ...message, values };
	return { id: message.id, values: { ...values, dataLen: 0 } };
}

/** Without those in the rows of others. */
const emptyLists = (root: SceneNode) =>
	shownNodes(root).filter((node) => {
		const list = node.get(RecyclingList) ?? node.get(DataScrollList);
		return (
			list && !list.data.length && !node.parentNode?.getAbove(DataScrollList)
		);
	});

/** The window shows an `EmptyState`, or some text where the rows would be. */
const hasWords = (list: SceneNode, root: SceneNode) =>
	shownNodes(root).some(
		(node) =>
			node.get(Frame)?.frame === "empty" ||
			((node.get(Label)?.text || node.get(RichText)?.text) &&
				contains(list.boxInWorld(), node.boxInWorld())),
	);
