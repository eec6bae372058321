/*
 * Plays the client against the sandbox server and checks that what it holds stays right through
 * level gains, moves, restarts and lost connections. A case enters as a role, causes a change,
 * lets game time pass so that messages can arrive, and then looks at the differences that
 * `HeldState` yields or at fields of `app.role`. `enter` has to come first, since it sets the game
 * and the state that the cases share. Times given to `pass` are milliseconds, while the server's
 * clock counts seconds.
 */
import { expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { troops } from "#sandbox/server/features/estate/troops";
import { ELDER } from "#sandbox/server/readyRoles";
import { HeldState } from "../../tools/test/HeldState";
import { raiseCity } from "../../tools/test/raiseCity";
import { TestGame } from "../../tools/test/TestGame";

/** The server tells of them when it likes, their windows ask when they open, or the next log-in brings them. */
const TOLD_LATER =
	/^(crops|corpBattle|nation|competition|countdowns|formation|seaTradeInfo|tech|confidant\.searches|arena\.arenaReward|activity\.(payActivityState|festivalActivityState))\b/;

let game: TestGame;
let state: HeldState;

async function enter(who: Parameters<typeof TestGame.enter>[0]): Promise<void> {
	game = await TestGame.enter(who);
	game.world.game.isQuiet = true;
	game.frame = 250;
	await game.pass(3000);
	// Made only after the log-in has had its three seconds to settle.
	state = new HeldState(game);
}

/**
 * The pattern is tied to the start of the path and to a whole word: "tech.x" is passed over,
 * "technology" still counts as wrong.
 */
const wrong = () =>
	[...state.compare()].filter(([path]) => !TOLD_LATER.test(path));

it.each([4, 12, 76, 146, 178])(
	"knows what a main city of level %i brings as it rises",
	async (level) => {
		await enter({ level });
		raiseCity(game.role, 4);
		await game.pass(15_000);
		app.ui.hideAll();
		expect(wrong()).toEqual([]);
	},
);

it("knows where its city stands once it has moved to the next area", async () => {
	await enter({ level: 39 });
	raiseCity(game.role, 1);
	const { worldAreaId } = app.role;
	// 39 and the one level gained make 40, the level for which the next areas are looked up.
	const [next] = app.staticData.worldMap.getNextCityInfosByMaxLevel(40);
	const { ident } = needed(next);
	send(P.C_2_S_AREA_MOVECITY, { area_id_R: worldAreaId, area_id_D: ident });
	await game.pass(1000);
	expect(app.role.worldAreaId).toBe(ident);
});

it("knows of an elite troop whose training has ended", async () => {
	await enter(ELDER);
	const [troop] = troops.of(game.role).held;
	// Ends 30 seconds from now, so the 35 seconds below run past it.
	Object.assign(troop ?? {}, { ends: clock.serverUTCTime + 30 });
	// The end was changed behind the client's back; asking for the list is what brings it the new
	// time.
	send(P.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {});
	await game.pass(35_000);
	expect(wrong()).toEqual([]);
});

it("forgets what a server has forgotten that lost its last second", async () => {
	await enter(ELDER);
	await game.logInByPage();
	const { account } = game.role.saved;
	// A deep copy, taken before the gains: they must not reach the state from which the server
	// starts again.
	const saved = structuredClone(game.world.game.saved);
	game.role.gain(
		{ type: Kind.CITYFACADE, id: 3, num: 1 },
		{ type: Kind.GENERAL_SKIN, id: 20003, num: 1 },
		{ type: Kind.MAJESTY_HEAD, id: 41, num: 1 },
	);
	// Lets the client learn of the gains first, or there would be nothing for it to forget.
	await game.pass(1000);
	game.world.restart(saved);
	await game.pass(10_000);
	// The restarted world has role objects of its own, so the role is looked up again by account,
	// and the comparison is made anew with it.
	game.role = needed(game.world.game.rolesOf(account)[0]);
	state = new HeldState(game);
	// The city has asked for it.
	const others = wrong().filter(([path]) => path !== "master.masterInfo");
	expect(others).toEqual([]);
});

it("keeps an inspiration of horses when the connection is lost: the server tells of it only once", async () => {
	await enter(ELDER);
	await game.logInByPage();
	const { stable } = app.role;
	for (const { blood } of stable.horses) stable.inspire(blood);
	await game.pass(1000);
	// Copied before the connection is cut, to compare with what the stable holds afterwards.
	const { buffId, buffTimes } = stable;
	// Held back so that the client can't get the inspiration a second time and has to have kept
	// it.
	game.world.withhold(P.S_2_C_HORSE_INSPIRE);
	game.world.cut();
	await game.pass(5000);
	// Had the inspiration run out meanwhile, the comparison below would prove nothing.
	expect(buffTimes).toBeGreaterThan(clock.serverUTCTime);
	expect(stable).toMatchObject({ buffId, buffTimes });
});

it("counts no inspiration of horses that the server has passed over", async () => {
	await enter(ELDER);
	const { stable } = app.role;
	const { blood } = needed(stable.horses[0]);
	for (const { blood } of stable.horses) stable.inspire(blood);
	await game.pass(1000);
	const count = stable.curRushTrainNum;
	expect(stable.buffLeftTime).toBeGreaterThan(0);
	game.world.deedDelay = 100_000;
	stable.inspire(blood);
	// Waits until the client has given up on the answer; the stable is then loaded afresh, and the
	// count must be the one from before.
	await game.pass(PATIENCE + 1000);
	send(P.C_2_S_HORSE_INFO, {});
	await game.pass(1000);
	expect(stable.curRushTrainNum).toBe(count);
});

it("counts an inspiration of horses once when the stable is loaded right behind it", async () => {
	await enter(ELDER);
	const { stable } = app.role;
	game.world.deedDelay = 0;
	const count = stable.curRushTrainNum;
	// Behind a heartbeat that is under way, no other one can part the two.
	Connection.get().keepAlive.behind(() => {});
	stable.inspire(3);
	// Sent with no time passing in between, so the loaded stable may already contain the
	// inspiration. The count has to rise by 1, not by 2.
	send(P.C_2_S_HORSE_INFO, {});
	await game.pass(1000);
	expect(stable.curRushTrainNum).toBe(count + 1);
});
