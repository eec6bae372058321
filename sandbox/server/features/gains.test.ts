/*
 * Checks in a whole sandbox world that technologies change what a role gets. The first test plays
 * the same losses, building order and prestige gain at levels 0 and 100 and compares the ratios.
 * The second takes four values before, during and after a war phase in which a legion's
 * technologies count. Requests go through the connection, and `settle` has to run before their
 * results are read.
 */
import { beforeEach, expect, test } from "vitest";
import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { sum } from "#utils/sum";
import type { Role } from "../Role";
import { ELDER } from "../readyRoles";
import { SandboxWorld } from "../SandboxWorld";
import { SOLDIERS } from "../stocks";
import { city } from "./city";
import { research } from "./estate/research";
import { gainOf, prestigeFor } from "./gains";
import { armyOf, spendSoldiers } from "./generals/army";
import { membersOf } from "./generals/roster";
import { warPhases } from "./season/cycle";

/** Technologies that heal soldiers, speed up building and bring prestige. */
const [MEDICINE, BUILDING, FAME] = [11, 12, 13];
/**
 * Id of the building that is raised, both in the city's levels and in the request.
 */
const FIELD = 6;

let world: SandboxWorld;
let role: Role;
beforeEach(() => {
	world = new SandboxWorld();
});

test("technologies heal soldiers, speed up building and bring prestige", () => {
	/** Soldiers who are missing after a defeat, seconds for a building, and prestige. */
	const values = (level: number) => {
		// Each level gets its own account, so the second run doesn't inherit anything from the
		// first.
		role = world.enter({ level: 60, account: `level ${level}` });
		for (const id of [MEDICINE, BUILDING, FAME])
			research.of(role).levels[id] = level;
		// Leaves no soldiers in stock when the losses are booked.
		role.pay({ type: SOLDIERS, num: role.amount(SOLDIERS) });
		const army = armyOf(role);
		// Nobody is left at any position: a total defeat.
		const nobody = new Map(army.fighters.map(({ pos }) => [pos, 0]));
		spendSoldiers(role, army, nobody);
		let seconds = 0;
		const connection = Connection.get();
		connection.on(
			P.S_2_C_CITY_BUILD_TIME,
			({ time_list: [first = 0] }) => {
				// Keeps the lower 31 bits: 0x80000258 becomes 0x258, which is 600.
				seconds = first & 0x7fffffff;
			},
			"test",
		);
		city.of(role).levels[FIELD] = 20;
		role.gain({ type: Kind.COIN, num: 1e6 });
		connection.send(P.C_2_S_CITY_LVLUP, { build_id: FIELD });
		world.settle();
		const missing = sum(membersOf(role), (member) => member.missing);
		return [missing, seconds, prestigeFor(role, 1000).num];
	};
	const before = values(0);
	// Ratios to the run at level 0: 0.7 means that three tenths fewer soldiers are missing.
	const shares = values(100).map((value, i) => value / (before[i] ?? 0));
	expect(shares.map((share) => share.toFixed(1))).toEqual([
		"0.7",
		"0.8",
		"1.4",
	]);
});

test("a legion's technologies strengthen and enrich its members while it stands", () => {
	role = world.enter(ELDER);
	Connection.get().send(P.C_2_S_NEWWORLD_ENTER, {});
	world.settle();
	const values = () => [
		armyOf(role).fighters[0]?.attack.stratagem ?? 0,
		armyOf(role).fighters[0]?.defence.stratagem ?? 0,
		1 + gainOf(role, EFFECT_TYPE.WORLD_RESOURCE_YIELD_PERCENT),
		1 + gainOf(role, EFFECT_TYPE.BATTLE_ACHIEVEMENT_PERCENT),
	];
	// Taken before the phase changes, as the base for both comparisons.
	const alone = values();
	warPhases.goTo(world.game, War.COUNTRY_WAR_READY);
	const gains = values().map((value, i) => value - (alone[i] ?? 0));
	expect(gains.every((gain) => gain > 0)).toBe(true);
	warPhases.goTo(world.game, War.NONE);
	// Exact equality: nothing of the legion's gains may stay behind.
	expect(values()).toEqual(alone);
});
