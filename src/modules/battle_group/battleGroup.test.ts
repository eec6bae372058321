/*
 * Plays team battles through a test game with its own sandbox server and checks what the player
 * sees. Most tests fight or assemble a battle, store its reports, announce it with a reward, and
 * then let game time pass while they look at buttons, toasts and exit events. Reports are also
 * removed, bloated or damaged, to show that a bad battle ends in a warning and still hands out its
 * drops. The last test needs no game and checks only how duels are spread over lanes.
 */
import { gunzipSync } from "node:zlib";
import { afterEach, beforeEach, expect, it } from "vitest";
import { GeneralHead } from "#core/common/GeneralHead";
import { BattleResultEnum } from "#core/enum/BattleEnum";
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { BattleReportTypeEnum } from "#core/enum/GameEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Army } from "#modules/battle/army/Army";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Dice } from "#sandbox/Dice";
import {
	reports,
	storedReport,
	storeReport,
} from "#sandbox/server/features/reports";
import { fightTeams, replayOf } from "#sandbox/server/fight/fight";
import { fairArmy } from "#sandbox/server/fight/foes";
import { groupFile } from "#sandbox/server/fight/reportFiles";
import { lang } from "#static_data/lang";
import type { BattleReportGroup } from "#utils/BattleReportGroup";
import { picturePath } from "#utils/picturePath";
import { TestGame } from "../../../tools/test/TestGame";
import { lanesOf } from "./lanes";

const CORPS = { fieldType: ReportFieldTypeEnum.PVP_CORPS };

const ROUNDS = 40;
/** Steps of five seconds after which a battle hangs. */
const MOST_STEPS = 100;

let game: TestGame;
let exits: number[];

// The listener is registered with the game as its target, which is how afterEach() can remove it
// again. Without that, exits from one test would go on being counted in the next.
beforeEach(async () => {
	game = await TestGame.enter();
	exits = [];
	events.on(
		EventEnum.BATTLE_GROUP_EXIT,
		({ win_type }) => exits.push(win_type),
		game,
	);
});
afterEach(() => events.offTarget(game));

/**
 * One army per number, with that many soldiers; no numbers give a party without armies.
 */
const party = (...strengths: number[]) => ({
	name: "盟",
	armies: strengths.map((soldiers) =>
		fairArmy({ name: "军", level: 9, generals: [1571] }, { soldiers }),
	),
});

/**
 * The reward goes out before the replay, so the drops are already waiting when the battle opens or
 * is refused.
 */
async function announce(reportId: string): Promise<void> {
	game.role.send(P.S_2_C_MULTIBATTLE_GETREWARD, {
		drop_items: [{ cost_type: Kind.MILITARY, id: 0, num: 77 }],
	});
	game.role.sendAll(replayOf(reportId, BattleReportTypeEnum.GROUP));
	await game.pass(100);
}

function fileOf(reportId: string): Uint8Array {
	const file = storedReport(game.world.game, reportId) ?? new Uint8Array();
	// 1f 8b are the first two bytes of gzip data. Callers append to the bytes or damage them,
	// which has to reach the report itself and not its packing.
	return file[0] === 0x1f && file[1] === 0x8b ? gunzipSync(file) : file;
}

const won = () =>
	fightTeams(game.world.game, party(3, 3, 3), party(1, 1), CORPS);
const view = () => game.view(V.BATTLE_GROUP_VIEW).node;
/**
 * A single label means that the fight still runs, as result_btn is then the only active button;
 * the waiting loops rely on this.
 */
const buttons = () =>
	view()
		.need("buttons")
		.nodes.flatMap(({ active, label }) => (active ? label : []));

/** A battle that consists of one duel, again and again; its report has an idle end. */
function repeated(times: number, end = new Uint8Array()): string {
	const { duels } = won();
	const [duel] = duels;
	if (!duel) throw new Error("nobody has fought");
	// The padded report is stored once and named by all the duels, so ten duels with 500,000 extra
	// bytes ask for about five million bytes of reading from one file.
	const file = Buffer.concat([fileOf(duel.reportId), end]);
	const reportId = storeReport(game.world.game, file);
	return storeReport(
		game.world.game,
		groupFile(
			BattleResultEnum.WIN,
			[party(3), party(1)],
			Array(times).fill({ ...duel, reportId }),
		),
	);
}

it("plays the lanes, then shows the drops and lets the player leave", async () => {
	await announce(won().reportId);
	await game.pass(1500);
	// Four armies are two duels side by side. No toast may have come yet, because the drops wait
	// for the end of the battle.
	expect(view().all(Army)).toHaveLength(4);
	expect([buttons(), game.toasts]).toEqual([["result_btn"], []]);
	while (buttons().length === 1) await game.pass(500);
	expect(game.toasts.join()).toContain("77");
	await game.tap(view().need("buttons/sign_out_btn"));
	expect(exits).toEqual([BattleResultEnum.WIN]);
});

it("shows each lord of a duel by his leading general, wherever that one stands", async () => {
	const led = (...generals: number[]) => ({
		name: "盟",
		armies: [fairArmy({ name: "军", level: 9, generals })],
	});
	const parties = [led(2037, 2177, 2047), led(2147, 2117, 2127)] as const;
	await announce(fightTeams(game.world.game, ...parties, CORPS).reportId);
	// The report button is hidden during the fight, so the result has to be called up first.
	await game.tap(view().need("buttons/result_btn"));
	await game.tap(view().need("buttons/report_btn"));
	const heads = view().need("result_ui").all(GeneralHead);
	expect(heads.map(({ picture }) => picture)).toEqual(
		[2037, 2147].map((id) =>
			picturePath(app.staticData.general.getItemById(id)?.icon),
		),
	);
});

it("starts no lane when the result is asked for during the opening", async () => {
	await announce(won().reportId);
	// This tap falls into the opening effect. The result effect replaces it, so its finish can't
	// start the lanes any more.
	await game.tap(view().need("buttons/result_btn"));
	await game.pass(1000);
	expect(view().all(Army)).toEqual([]);
	expect(buttons()).toEqual(["replay_btn", "report_btn", "sign_out_btn"]);
});

it.each([
	[
		"has no duels",
		() => storeReport(game.world.game, groupFile(3, [party(), party()], [])),
	],
	[
		"lacks a duel's report",
		() => {
			const { reportId } = won();
			// Takes away the file stored first, a duel's report, while the battle's own file stays
			// and still names it.
			reports.ofAll(game.world.game).files.shift();
			return reportId;
		},
	],
	["names more duels than two parties can fight", () => repeated(255)],
	[
		"has reports that would hold up the page",
		() => repeated(10, new Uint8Array(500_000)),
	],
])("warns of a battle that %s, and still shows the drops", async (_, idOf) => {
	await announce(idOf());
	await game.pass(1000);
	expect(game.toasts[0]).toBe(lang("battle.download.error"));
	expect(game.toasts.join()).toContain("77");
	// The view must not stay open, yet the exit event has to come exactly once, as after a battle
	// that was watched.
	expect([app.ui.getView(V.BATTLE_GROUP_VIEW), exits.length]).toEqual([
		undefined,
		1,
	]);
});

it("comes to an end or warns, whatever is damaged in a team's reports", async () => {
	game.frame = 100;
	const dice = new Dice("damaged teams");
	const { reportId } = won();
	const state = reports.ofAll(game.world.game);
	// Undamaged copies, unpacked. Each round spoils these afresh, so harm doesn't add up from
	// round to round.
	const whole = state.files.map(([id]) => [id, fileOf(id)] as const);
	const ends = { played: 0, refused: 0 };
	for (let round = 0; round < ROUNDS; round++) {
		state.files = whole.map(([id, bytes]) => {
			// Chosen per file: no harm, or about 2 or 20 spoilt bytes in a thousand. One file in
			// twenty is also cut at a random length.
			const harm = dice.pick([0, 0.002, 0.02]);
			const spoilt = bytes.map((byte) =>
				dice.chance(harm) ? dice.whole(0, 255) : byte,
			);
			const end = dice.chance(0.05) ? dice.whole(0, bytes.length) : undefined;
			return [id, Buffer.from(spoilt.slice(0, end)).toString("base64")];
		});
		await announce(reportId);
		await game.pass(1500);
		if (app.ui.getView(V.BATTLE_GROUP_VIEW)) {
			// Stops as soon as the result shows. A battle still running after 100 steps, 500
			// seconds of game time, has no sign-out button to tap and so fails the exit count
			// below.
			for (let i = 0; i < MOST_STEPS && buttons().length === 1; i++)
				await game.pass(5000);
			await game.tap(view().need("buttons/sign_out_btn"));
			ends.played++;
		} else {
			expect([lang("battle.download.error"), lang("bug.other4")]).toContain(
				game.toasts[0],
			);
			ends.refused++;
		}
		expect(exits).toHaveLength(round + 1);
		await game.pass(5000);
	}
	// With 40 rounds, at least 9 must play and 9 be refused; otherwise the damage would be too
	// mild or too harsh to test both ways.
	expect(Math.min(ends.played, ends.refused)).toBeGreaterThan(ROUNDS / 5);
});

// Each duel: attacker, defender, and "=" for a draw.
it.each([
	["follow one of their teams", 2, "00 11 21 02", "00 02|11 21"],
	["follow a draw", 3, "00 11= 22 33", "00|11= 33|22"],
	["suit no lane", 2, "00 11 02 33", "00 02|11 33"],
])("gives lanes to duels that %s", (_, teamNum, duels, expected) => {
	// The digits are the two team indices, and a third character makes a draw. In "00 11= 22 33"
	// with three lanes, 33 shares no team but follows the draw 11=, which gives "00|11= 33|22".
	const battleReportAry = duels.split(" ").map((reportId) => ({
		reportId,
		attackIdx: Number(reportId[0]),
		defenseIdx: Number(reportId[1]),
		report: {
			result: reportId[2] ? BattleResultEnum.EVEN : BattleResultEnum.WIN,
		},
	}));
	// Holds just the fields that lanesOf() reads, hence the cast.
	const group = { atkTeam: { teamNum }, battleReportAry };
	const lanes = lanesOf(group as unknown as BattleReportGroup);
	const names = lanes.map((lane) =>
		lane.map(({ reportId }) => reportId).join(" "),
	);
	expect(names.join("|")).toBe(expected);
});
