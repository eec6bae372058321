/*
 * Measures what a guild's technologies are worth by comparing a role as a member with the same
 * role after it has left. One closure takes the same four readings both times: food harvested,
 * merit among the spoils, and the attack and defence of the first fighter. The technologies must
 * be loaded before their levels are set, because a guild's list is made when it is first asked
 * for.
 */
import { expect, test } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SandboxWorld } from "../../SandboxWorld";
import { allCampaigns, mapOf } from "../campaigns/maps";
import { spoilsOf } from "../campaigns/spoils";
import { armyOf } from "../generals/army";
import { contributions } from "./contributions";

const RIPENING = 301_000;

test("a guild's technologies raise harvests, merit, attack and defence of its members", () => {
	const world = new SandboxWorld();
	const role = world.enter({ level: 60 });
	const connection = Connection.get();
	const [foe] = allCampaigns().flatMap((row) =>
		Object.values(mapOf(row).Object),
	);
	if (!foe) throw new Error("no campaign has a foe");

	// All food held is paid away before the harvest, so that the amount read afterwards doesn't
	// include the earlier stock.
	const values = () => {
		world.skip(RIPENING);
		role.pay({ type: Kind.FOOD, num: role.amount(Kind.FOOD) });
		connection.send(P.C_2_S_FRAM_HARVEST, {});
		world.settle();
		const spoils = spoilsOf(role, { ...foe, baseMerit: 1e6 });
		const [fighter] = armyOf(role).fighters;
		return [
			role.amount(Kind.FOOD),
			spoils.find(({ type }) => type === Kind.MILITARY)?.num ?? 0,
			fighter?.attack.stratagem ?? 0,
			fighter?.defence.stratagem ?? 0,
		];
	};

	connection.send(P.C_2_S_LOAD_CROPS_TECHNOLOGY, {});
	world.settle();
	const { byGuild } = contributions.ofAll(world.game);
	for (const technology of Object.values(byGuild).flat())
		technology.tech_level = 40;
	const asMember = values();
	connection.send(P.C_2_S_EXIT_CROPS, {});
	world.settle();
	const alone = values();

	// A member's 120 against 100 alone gives 0.20. A reading missing alone counts as 0, and the
	// division then gives no finite gain, so the test fails.
	const gains = asMember.map((value, i) => value / (alone[i] ?? 0) - 1);
	expect(gains.map((gain) => gain.toFixed(2))).toEqual([
		"0.20",
		"0.12",
		"0.08",
		"0.08",
	]);
});
