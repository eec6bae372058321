/*
 * Fights campaign battles through real requests in fresh sandbox worlds and checks victories,
 * refusals and costs. Orders serve as the measure: a refused attack leaves them as they were, an
 * accepted one takes some.
 */
import { expect, test } from "vitest";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { VETERAN } from "../../readyRoles";
import { SandboxWorld } from "../../SandboxWorld";
import { roster } from "../generals/roster";
import { campaignFights } from "./fights";
import { allCampaigns, mainLineOf } from "./maps";
import { campaigns, hasWon } from "./progress";

/**
 * Asks for a fight without a replay and lets the world settle, so that callers can look at the
 * role right afterwards.
 */
function attack(world: SandboxWorld, instance_id: number, npc_id: number) {
	const request = { battle_type: 1, is_force_atk: 1, is_show: 0 };
	send(P.C_2_S_REQUEST_BATTLE_PVE, { ...request, instance_id, npc_id });
	world.settle();
}

/**
 * The last foe of each main line, for normal campaigns that are bound to no country or object. The
 * role's level is the foe's, but at least five above the campaign's: a campaign of level 20 with a
 * last foe of 23 is tried at 25. Campaigns without a main line drop out.
 */
const commanders = allCampaigns()
	.filter(
		({ type, countryType, bindObjectId }) =>
			type === CampaignTypeEnum.NORMAL && !countryType && !bindObjectId,
	)
	.flatMap((row) => {
		const last = mainLineOf(row).at(-1);
		return last
			? [
					{
						campaign: row.ident,
						foe: last.ident,
						level: Math.max(last.level, row.level + 5),
					},
				]
			: [];
	});

test.each([1, 2, 3])(
	"a new role of country %i wins the first campaign with what it has, and it holds over a restart",
	(country) => {
		const world = new SandboxWorld();
		const role = world.enter({ country });
		// The foes are fought in order, since one behind an unbeaten foe is refused.
		for (const foe of [101, 102, 103, 104, 105]) attack(world, 1, foe);
		expect(hasWon(role, 1)).toBe(true);
		expect(roster.of(role).recruits).toHaveLength(2);
		world.restart();
		expect(campaigns.of(world.enter()).opened).toEqual([1, 2]);
	},
);

test("whoever has what goes with his level beats each commander of the main line at the commander's level", () => {
	const winners = commanders.map(({ campaign, foe, level }) => {
		const world = new SandboxWorld();
		const role = world.enter({ level, past: { paid: 0, savings: [] } });
		attack(world, campaign, foe);
		// The campaign stands beside the count, so a failed comparison shows which commander was
		// not beaten.
		return [campaign, role.count("win a fight")];
	});
	expect(winners).toEqual(commanders.map(({ campaign }) => [campaign, 1]));
});

test.each([
	["a foe behind an unbeaten one", 42, 4207],
	["a campaign that is not open", 43, 4301],
	["a foe of another map", 1, 201],
	["a foe for teams", 39, 3981],
	["a foe whose attacks are used up", 1, 105],
])("%s is refused, and costs nothing", (_, campaign, foe) => {
	const world = new SandboxWorld();
	const role = world.enter(VETERAN);
	// Only the last case needs this: it uses up the attacks on foe 105, while the other cases are
	// refused for their own reasons.
	campaignFights.of(role).wins[105] = 5;
	const orders = role.amount(Kind.ORDERS);
	attack(world, campaign, foe);
	expect(role.amount(Kind.ORDERS)).toBe(orders);
});

test("a hard foe costs three orders, also by the ordinary request", () => {
	const world = new SandboxWorld();
	const role = world.enter(VETERAN);
	const orders = role.amount(Kind.ORDERS);
	attack(world, 201, 20101);
	expect(role.amount(Kind.ORDERS)).toBe(orders - 3);
});

test("after five attacks the army rests", () => {
	const world = new SandboxWorld();
	const role = world.enter(VETERAN);
	const orders = role.amount(Kind.ORDERS);
	// The sixth attack comes while the army rests, so only five are paid.
	for (let i = 0; i < 6; i++) attack(world, 1, 101);
	expect(role.amount(Kind.ORDERS)).toBe(orders - 5);
	// Once the rest is over the next attack is accepted, which makes six orders in all.
	world.skip(90_000);
	attack(world, 1, 101);
	expect(role.amount(Kind.ORDERS)).toBe(orders - 6);
});
