import { expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { Label } from "#engine/Label";
import { resources } from "#engine/Resources";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER } from "#sandbox/server/readyRoles";
import { StringUtil } from "#utils/StringUtil";
import { legions, people } from "../../sandbox/content/people.json";
import { type LoneView, loneViews } from "../../src/devViews";
import { loadPrefab } from "../../src/prefabs";
import { readContent } from "../../tools/resources/content";
import { isMade, neededFiles } from "../../tools/resources/neededFiles";
import { audit, BROKEN_VALUE, isOfPicture } from "../../tools/shot/audit";
import { TestGame } from "../../tools/test/TestGame";
import { dealt } from "./dealt";
import { misplaced } from "./misplaced";
import { missedTaps } from "./missedTaps";
import { shownNodes } from "./openAlone";

/** So many test files share the views, to run side by side. */
const PARTS = 2;

/** Milliseconds of the game in which a view comes to the screen, at most. */
const LONGEST_OPENING = 5000;
/** For views that show another member of a raid's team, which gathers first. */
const GATHERING: Readonly<Record<string, number>> = {
	CROSSBATTLE_GENERAL_DETAIL_VIEW: 20_000,
};
const STEP = 200;
/** Whatever moved in stands by then. */
const MOVING_IN = 3000;
/** Toasts and effects have ended by then. */
const AFTERMATH = 5000;

/** What the names of the sample people begin with: it must show as it is written. */
const MARKUP = "<b>";
for (const one of people)
	one.name = longest(MARKUP + one.name, P.MAX_ACCOUNT_NAME_LEN);
for (const one of legions) one.name = longest(one.name, P.MAX_CROPS_NAME_LEN);
const LONG_ELDER = {
	...ELDER,
	name: longest("三朝元老", P.MAX_ACCOUNT_NAME_LEN),
};

const built = neededFiles(await readContent());

/** Tests one part of all views and tabs. */
export async function testOpenings(part: number): Promise<void> {
	await loadTestTables();
	const cases = (
		await loneViews(({ name }) => dealt(name, PARTS) === part)
	).map((view) => [view.name, view.prefab, view] as const);
	it.each(cases)(
		"%s (%s) opens, follows what the role owns, and closes cleanly",
		async (_, __, view) => {
			const game = await TestGame.enter(LONG_ELDER);

			// The first opening may fill pools and caches, which stay.
			const first = await openAndClose(game, view);
			const before = inUse(game);
			let second: Texts = {};
			let richer: Texts = {};
			const faults = new Set<string>();
			await openAndClose(game, view, async () => {
				second = textsOf(game);
				await game.world.time.live(MOVING_IN, STEP);
				for (const fault of faultsSeen(game)) faults.add(fault);
				for (const fault of missedTaps(game.screen)) faults.add(fault);
				giveMuchMore(game);
				await game.pass(3 * STEP);
				richer = textsOf(game);
				for (const fault of faultsSeen(game)) faults.add(fault);
			});
			expect([...faults], "a player would notice").toEqual([]);

			const left = Object.entries(inUse(game)).filter(
				([what, count]) => count > (before[what] ?? 0),
			);
			expect(
				left.map(([what]) => what),
				"left behind",
			).toEqual([]);

			// The accounts are shown before anybody plays.
			if (view.prefab.startsWith("prefabs/modules/main/")) return;
			const anew = await openAndClose(game, view);
			expect(
				Object.entries(richer).filter(
					([place, text]) =>
						text === first[place] &&
						text === second[place] &&
						isMuchMore(text, anew[place] ?? ""),
				),
				"amounts that stay as they were until the view is opened again",
			).toEqual([]);
		},
	);
}

/** Opens a view, reads it and closes it again. */
async function openAndClose(
	game: TestGame,
	view: LoneView,
	whileOpen = async () => {},
): Promise<Texts> {
	const prefab = await loadPrefab(view.prefab);
	const find = () =>
		shownNodes(game.screen.scene).find(({ source }) => source === prefab);
	Promise.resolve(view.open()).catch((error) => report("sample", error));
	const patience = GATHERING[view.name] ?? LONGEST_OPENING;
	for (let ms = 0; ms < patience && !find(); ms += STEP) await game.pass(STEP);
	expect(find(), "not on the screen: does it need a sample?").toBeDefined();
	await game.pass(3 * STEP);

	const nodes = shownNodes(game.screen.scene);
	const plain = nodes.map((node) => node.get(Label)?.text ?? "");
	const rich = nodes.map((node) => node.get(RichText)?.text ?? "");
	expect([...plain, ...rich].filter((text) => BROKEN_VALUE.test(text))).toEqual(
		[],
	);
	expect(rich.filter((text) => text.includes(MARKUP))).toEqual([]);
	expect(plain.filter((text) => text.includes(escapeMarkup(MARKUP)))).toEqual(
		[],
	);

	expect(misplaced(game, find())).toEqual([]);

	const { asked } = game.screen.files;
	expect(
		[...asked].filter((file) => !isMade(built, file)),
		"files that the build leaves out",
	).toEqual([]);

	const texts = textsOf(game);
	await whileOpen();
	app.ui.hideAll();
	await game.world.time.live(AFTERMATH, STEP);
	return texts;
}

/** The name with as many further letters as players may give it. */
function longest(name: string, bytes: number): string {
	const letters = "国".repeat(bytes);
	return StringUtil.subStringByLen(name + letters, bytes);
}

/** Pictures are all of one size here, so nothing can be said about them. */
const faultsSeen = ({ screen }: TestGame) =>
	audit(screen.scene).filter((fault) => !isOfPicture(fault));

/** What the player reads, by the place of its node. */
type Texts = Readonly<Record<string, string>>;

function textsOf({ screen }: TestGame): Texts {
	const texts: Record<string, string> = {};
	for (const node of shownNodes(screen.scene)) {
		const text = node.get(Label)?.text ?? node.get(RichText)?.text;
		if (text)
			texts[node.path] = `${texts[node.path] ?? ""} ${withoutMarkup(text)}`;
	}
	return texts;
}

/** More than chance or time would change on the screen. */
const MUCH = 8;

function giveMuchMore({ role, world }: TestGame): void {
	for (const kind of Object.keys(role.warehouse)) {
		const type = Number(kind);
		// The legion counts it, and tells when it is asked.
		if (type === Kind.RL_CONTRIBUTE) continue;
		const stacks = role.items(type);
		if (!stacks.length)
			role.gain({ type, num: MUCH * role.amount(type) + 1000 });
		for (const [id, num] of stacks)
			role.gain({ type, id, num: MUCH * num + 20 });
	}
	world.settle();
}

/** Whether one of the amounts in a text has grown as the goods have. */
function isMuchMore(text: string, later: string): boolean {
	const amounts = amountsIn(later);
	return amountsIn(text).some((amount, i) => (amounts[i] ?? 0) > MUCH * amount);
}

const UNITS: Readonly<Record<string, number>> = { 万: 1e4, 亿: 1e8 };
const amountsIn = (text: string) =>
	[...text.replaceAll(",", "").matchAll(/([\d.]+)([万亿]?)/g)].map(
		([, digits, unit = ""]) => Number(digits) * (UNITS[unit] ?? 1),
	);
const withoutMarkup = (text: string) => text.replace(/<[^>]*>/g, "");

function inUse({ screen }: TestGame): Record<string, number> {
	const counts: Record<string, number> = {
		"event listeners": events.size,
		timers: clock.waitingCount,
		files: resources.size,
	};
	const count = ({ path, nodes }: SceneNode) => {
		counts[path] = (counts[path] ?? 0) + 1;
		nodes.forEach(count);
	};
	count(screen.scene);
	return counts;
}
