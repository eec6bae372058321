/*
 * Tests the role's cache against a sandbox server. Before each test a new world is made and a role
 * of level 90 arrives in it; the tests then push server messages with `tell`, or send requests and
 * let the world settle, and read the role, the countdowns or the events. `shown` and `heard` are
 * shared by the whole file: the first is replaced before each test, the second is emptied whenever
 * a test starts to listen. Time moves by the world's clock, so waits are passed, not slept
 * through.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { RolePower } from "#cache/role/RolePower";
import { TopLanternBar } from "#core/common/TopLanternBar";
import { EventEnum } from "#core/enum/EventEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { events } from "#framework/events";
import { runtime } from "#framework/runtime";
import { triggers } from "#framework/triggers";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import type { Role as SandboxRole } from "#sandbox/server/Role";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { Goods } from "#utils/Goods";
import { arrive, quietUi, tell } from "../../tools/test/arrive";
import { expectSameGoods } from "../../tools/test/bag";
import { expectFault } from "../../tools/test/faults";
import { handlersOf } from "./Cache";
import { Role } from "./Role";

let world: SandboxWorld;
let role: Role;
/** Changes of the fight power that the player was shown. */
let shown: number[][] = [];

beforeEach(async () => {
	shown = [];
	// The ui is in place before the role arrives. Its callback reads `shown` anew at each call, so
	// it fills the list of the current test.
	app.ui = quietUi({
		showChangeFightForce: (...change: number[]) => void shown.push(change),
	});
	world = new SandboxWorld();
	role = await arrive(world, { level: 90 });
});
afterEach(() => {
	// `heard` is also the target under which `hear` registers its listeners, so this one call
	// removes them all.
	events.offTarget(heard);
	runtime.pose();
});

const heard: unknown[][] = [];

/** All that these events tell from now on. */
function hear(...names: (keyof typeof EventEnum)[]): unknown[][] {
	// Emptied in place, because the same array is the listeners' target and the returned result.
	// The result is live: events that come after the call still appear in it.
	heard.length = 0;
	for (const name of names)
		events.on(
			EventEnum[name],
			(payload) => heard.push(payload === undefined ? [name] : [name, payload]),
			heard,
		);
	return heard;
}

describe("a role that arrives", () => {
	it("knows who it is, what it has and what waits", () => {
		expect(role).toMatchObject({
			level: 90,
			accName: "tester",
			gold: 500,
			militaryOrder: 100,
		});
		expect([...role.general.generalList.keys()]).toEqual([1490, 519]);
		expect(role.formation.getDefaultFormation()?.generals.get(5)).toBe(1490);
		expect(role.material.getItemById(Kind.FOOD)).toBe(20_000);
		expect(role.chatMgr.getMsgByChannel(0).at(-1)?.show_content).toContain(
			app.server.name,
		);
	});

	it("has a fight power, which is the same when the client works it out", () => {
		const { fightForce } = role;
		expect(fightForce).toBeGreaterThan(1000);
		// The client's own sum must equal what the server told; a difference would be shown as a
		// change and would fill `shown`.
		RolePower.instance.computeTotalPower();
		world.time.pass(100);
		expect(shown).toEqual([]);
		expect(role.fightForce).toBe(fightForce);
	});

	// The counts cover every request but the keep-alive, so one more question at loading changes
	// the numbers here. The last column is the request that must close the sequence.
	it.each([
		["browser", 46, P.C_2_S_SOUL_SEAL_INFO],
		["minigame", 45, P.C_2_S_CONFIDANT_NPC_INFO],
	] as const)(
		"asks for everything again in a %s, and for nothing else",
		(kind, count, last) => {
			runtime.pose({ kind, os: "other" });
			const send = vi.spyOn(Connection.get(), "send");
			// Answers lead to further questions.
			world.game.requests.handlerOf = () => undefined;
			// The character's record is what sets off the questions for everything else.
			tell(world, P.S_2_C_CHAR_INFO, { accid: role.accId });
			const asked = send.mock.calls.filter(([id]) => id !== P.C_2_S_KEEP_ALIVE);
			expect(asked).toHaveLength(count);
			expect(asked.at(-1)?.[0]).toBe(last);
			expect(
				asked
					.filter(([id]) => id === P.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD)
					.map(([, values]) => values),
			).toEqual([{ activityType: 43 }, { activityType: 35 }]);
		},
	);
});

it("tells the channel of each log-in, and not of what else loads the role", () => {
	const report = vi.spyOn(SDKMgr.instance, "sendExtInfoToServer");
	// The same message loads the role both times. Only the log-in result between the two calls
	// makes the second one report, and just once.
	const load = () => tell(world, P.S_2_C_CHAR_INFO, { accid: role.accId });
	load();
	expect(report).not.toHaveBeenCalled();
	tell(world, P.S_2_C_LOGIN_RESULT, {});
	load();
	expect(report).toHaveBeenCalledExactlyOnceWith(2);
});

it("leaves nothing behind when another server is entered", () => {
	const old = role;
	const { level } = old.master;
	// Counted while the old role is listening. An equal count after the reset means that its
	// listeners went as the new role's came; a higher one would be a leak.
	const listeners = events.size;
	role.setDiscountInfo(3, 25);
	tell(world, P.S_2_C_BACK_ACTIVITY_EVENT_INFO, { endTime: 9 });
	expect(role.backActivityEventInfo?.endTime).toBe(9);
	countdowns.setCDTime(CDTimeEnum.TRAVEL, 60);
	const showDrops = vi.fn();
	triggers.saveKey("drops", showDrops);
	TopLanternBar.dataList.push("old news");
	const { timeLimitShop } = app.staticData;
	const [offer] = timeLimitShop.offers;
	// Two are bought here, so that the 0 expected after the reset proves something. The jar, the
	// lantern bar and the countdown are likewise filled before it.
	timeLimitShop.onItemBuy({ ident: offer?.ident ?? 0, buyNum: 2 });
	// The reset puts a new object into `app.role`, so the variable has to be read again. `old`
	// stays at hand for the comparison.
	old.resetVars();
	role = app.role;
	triggers.play("drops");
	expect(showDrops).not.toHaveBeenCalled();
	expect(TopLanternBar.dataList).toEqual([]);
	expect(offer?.buyNum).toBe(0);
	expect(events.size).toBe(listeners);
	// The new role has loaded nothing yet, so it gets its account id by hand.
	role.accId = old.accId;
	tell(world, P.S_2_C_PLAY_JAR_INFO, { hitCount: 7 });
	tell(world, P.S_2_C_MASTER_LOAD_EXP, { level: 8 });

	// Messages now reach the new role alone: the old jar keeps its 3 hits while the new one takes
	// 7.
	expect([old.jar.hitCount, role.jar.hitCount]).toEqual([3, 7]);
	expect([old.master.level, role.master.level]).toEqual([level, 8]);
	expect(role.level).toBe(0);
	expect(countdowns.getCDTime(CDTimeEnum.TRAVEL)).toBe(0);
	// The old role's discount of 25 percent is gone, and without one the factor is 1.
	expect([role.gold, role.getDiscountById(3)]).toEqual([0, 1]);
	expect(role.backActivityEventInfo).toBeUndefined();
});

it("takes members that capture the role itself", () => {
	class Rich extends Role {
		/**
		 * The arrow function keeps the `this` of construction. Were messages booked on some other
		 * object standing in for the role, `wealth` would not see the money arrive.
		 */
		readonly wealth = () => this.money;
	}
	const { money } = role;
	const rich = new Rich();
	app.role = rich;
	Connection.get().send(P.C_2_S_LOAD_CHAR_INFO, {});
	world.settle();
	// Without this check, two roles with no money at all would pass the comparison below.
	expect(money).toBeGreaterThan(0);
	expect(rich.wealth()).toBe(money);
});

describe("goods", () => {
	it("are counted, whatever message tells of them", () => {
		const owner = world.game.role(Number(role.accId)) as SandboxRole;
		// Gains three of each type in the cost table, except those that have a keeper of their own
		// in the sandbox. Resources are counted without an id; other goods need one, here 1.
		for (const { ident: type } of Object.values(
			table("Types").Cost[0]?.Type ?? {},
		))
			if (!world.game.keepers.has(type))
				owner.gain({ type, id: Goods.getIsRes(type) ? undefined : 1, num: 3 });
		world.settle();
		expectSameGoods({ role: owner });
	});

	it("tell how much silver and gold have changed, and once of the warehouse", () => {
		const told = hear("CHARACTER_RES_UPDATE", "GENERAL_FEAST_RESOURCES_INFO");
		// The events carry differences, not totals: silver goes from 20,000 to 20,500, which is
		// 500, and gold from 500 to 470, which is -30.
		tell(world, P.S_2_C_UPDATE_BENEFIT, { money: 20_500, goldenCoins: 470 });
		expect(told).toEqual([
			["CHARACTER_RES_UPDATE", { money: 500, gold: -30 }],
			["GENERAL_FEAST_RESOURCES_INFO"],
		]);
	});

	it("name only the stones that have changed", () => {
		role.material.updateResourceById(Kind.STONE, [
			[3, 10],
			[5, 2],
		]);
		const told = hear("GENERAL_FEAST_RESOURCES_INFO");
		const stones = (...materials: { mType: number; mCount: number }[]) =>
			tell(world, P.S_2_C_MATERIALS_DEITYSTONES_INFO, { materials });
		// The message names stones 5 and 8 only. Stone 5 is set to 7, not raised by 7, stone 8 is
		// added, and stone 3 keeps its 10.
		stones({ mType: 5, mCount: 7 }, { mType: 8, mCount: 1 });
		// A message without stones changes nothing and must not emit, so one event remains in the
		// end.
		stones();
		expect(role.material.getItemById(Kind.STONE)).toEqual([
			[3, 10],
			[5, 7],
			[8, 1],
		]);
		expect(role.material.getResourceCount(Kind.STONE, 5)).toBe(7);
		expect(role.material.getResourceCount(Kind.STONE, 6)).toBe(0);
		expect(told).toHaveLength(1);
	});

	it("stay as they are when the warehouse cannot be read", () => {
		// The closing brace is missing, so parsing fails. The fault is reported and the old stock
		// remains.
		tell(world, P.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: '{"10":5' });
		expectFault("reading the resource warehouse");
		expect(role.material.getItemById(Kind.FOOD)).toBe(20_000);
		tell(world, P.S_2_C_LOAD_RESOURCE_WAREHOUSE, { data: '{"24":[[6,2]]}' });
		// A readable warehouse replaces the stock as a whole: food isn't in it and falls from
		// 20,000 to 0.
		expect(role.material.getItemById(Kind.FOOD)).toBe(0);
		expect(role.material.getMaterialCountById(6)).toBe(2);
	});
});

describe("fight power", () => {
	// Asks for a change of 5000 and returns how many changes have been shown so far, not whether
	// this one was.
	const change = () => {
		role.requestChangeFightForce(5000);
		return shown.length;
	};

	it("shows once all that adds to it has arrived", () => {
		// After this the parts of the fight power have to arrive again before a change may be
		// shown.
		role.clearFightLastRoleValue();
		expect(change()).toBe(0);
		for (const id of [
			P.C_2_S_MEDAL_INFO,
			P.C_2_S_TECHNOLOGY_LOAD,
			P.C_2_S_HORSE_INFO,
			P.C_2_S_CITY_SKIN_INFO,
			P.C_2_S_MILITARY_BOOK_INFO,
		] as const)
			Connection.get().send(id, {});
		world.settle();
		// Five parts have been asked for and answered, yet one is still missing, so nothing is
		// shown. The message below brings it.
		expect(change()).toBe(0);
		tell(world, P.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO, { exp: 0 });
		const told = hear("GENERAL_POWER_UPGRADE");
		expect(change()).toBe(1);
		expect(shown).toEqual([[0, 5000, -150]]);
		// Asking again with the same 5000 is no change: the count stays at 1 and the event isn't
		// repeated.
		expect([change(), told]).toEqual([1, [["GENERAL_POWER_UPGRADE", 5000]]]);
	});

	it("is worked out once a second at most, for who asked last", () => {
		world.time.pass(2000); // the server's stages ask once by themselves
		const jobs = [vi.fn(), vi.fn(), vi.fn()];
		// Both jobs are added before any time passes. The second takes the place of the first,
		// which is never called.
		for (const job of jobs.slice(0, 2)) RolePower.instance.addJob(job);
		world.time.pass(100);
		expect(jobs.map((job) => job.mock.calls)).toEqual([
			[],
			[[role.fightForce]],
			[],
		]);
		// The last run was within the 100 ms before. After 500 more the second isn't over, after
		// another 600 it is, so the job runs between the two checks.
		RolePower.instance.addJob(jobs[2] as () => void);
		world.time.pass(500);
		expect(jobs[2]).not.toHaveBeenCalled();
		world.time.pass(600);
		expect(jobs[2]).toHaveBeenCalledOnce();
	});

	it("is right also when the server's stages ask while a change waits", () => {
		const { fightForce } = role;
		// A wrong value on purpose: only a real computation can bring the right one back.
		role.fightForce = 1;
		countdowns.setCDTime("computeTotalPower", 3);
		RolePower.instance.computeTotalPower();
		// The countdown of 3 seconds has run out after these 4.
		world.time.pass(4000);
		expect(role.fightForce).toBe(fightForce);
	});

	it("counts the seals that are worn", () => {
		const wear = (pos: number) =>
			tell(world, P.S_2_C_MEDAL_INFO, {
				medalInfo: [{ medalId: 1, pos, count: 1 }],
			});
		// The positions are the borders of what counts as worn: 1 and 9 add force, 0 and 10 don't.
		const points = [0, 1, 9, 10].map((pos) => {
			wear(pos);
			return role.medal.forceValue > 0;
		});
		expect(points).toEqual([false, true, true, false]);
	});
});

describe("VIP levels", () => {
	// The account has level 6. Having seen 5, the player is still owed the rise from 5; having
	// seen 6, he is owed nothing.
	it.each([
		[0, "5", true, 5],
		[0, "6,1", false, 0],
	])(
		"that the player has not seen wait to be shown",
		(_, seen, waits, from) => {
			tell(world, P.S_2_C_ACCOUNT_INFO, { vip_level: 6 });
			// Set back after the account message, so that the flags checked below can only come
			// from the prompt.
			Object.assign(role, { vipFrom: 0, vipUpflag: false });
			tell(world, P.S_2_C_PROMPT_INFO, { promptInfo: seen });
			expect([role.vipUpflag, role.vipFrom]).toEqual([waits, from]);
		},
	);

	it("tell of a rise, not of the same level again", () => {
		const told = hear("VIP_UPGRADE", "ACCOUNT_INFO_UPDATE");
		tell(world, P.S_2_C_ACCOUNT_INFO, { vip_level: 2 });
		tell(world, P.S_2_C_ACCOUNT_INFO, { vip_level: 2 });
		// Both messages update the account, but only the first raises the level, and its
		// `VIP_UPGRADE` comes before the update.
		expect(told.flat()).toEqual([
			"VIP_UPGRADE",
			"ACCOUNT_INFO_UPDATE",
			"ACCOUNT_INFO_UPDATE",
		]);
	});
});

it("ends the wait that gold has paid for", () => {
	const { mainCity } = role;
	mainCity.timeList = [60, 60, 60];
	countdowns.setCDTime(CDTimeEnum.TRAVEL, 60);
	// A result of 1 is a refusal, so the countdown must keep its 60 seconds. The messages below
	// carry no result and count as success.
	tell(world, P.S_2_C_DELETE_CD_TIME, {
		result: 1,
		cd_type: CDTimeEnum.TRAVEL,
	});
	expect(countdowns.getCDTime(CDTimeEnum.TRAVEL)).toBe(60);
	tell(world, P.S_2_C_DELETE_CD_TIME, { cd_type: CDTimeEnum.TRAVEL });
	// Building waits aren't kept in the countdowns but in the city's list; index 2 ends the third
	// and leaves its neighbours at 60.
	tell(world, P.S_2_C_DELETE_CD_TIME, { cd_type: CDTimeEnum.BUILD, index: 2 });
	expect(countdowns.getCDTime(CDTimeEnum.TRAVEL)).toBe(0);
	expect(mainCity.timeList).toEqual([60, 60, 0]);
});

it("counts the seconds online by the clock, also while no frame is drawn", () => {
	tell(world, P.S_2_C_LOAD_WAREHOUSE_CELL_INFO, { online_second: 30 });
	world.time.pass(10_000, 10_000);
	// 30 seconds told by the server and 10 passed make 40. One digit of precision allows a
	// difference of less than 0.05.
	expect(role.onlineSecond).toBeCloseTo(40, 1);
});

describe("the settings that the server keeps", () => {
	const config = (settings: object | string) =>
		tell(world, P.S_2_C_GAME_CONFIG, {
			config_info:
				typeof settings === "string" ? settings : JSON.stringify(settings),
		});

	// Only an explicit "0" hides the point; a missing setting shows it. The last two rows are no
	// readable settings and leave the value alone, but just the broken object is reported as a
	// fault.
	it.each([
		[{ sworn_redpoint: "0" }, false],
		[{ sworn_redpoint: "1" }, true],
		[{}, true],
		["\\n", false],
		["{broken", false],
	])("%j decide over the red point of sworn brothers", (settings, shows) => {
		// Starts hidden, so the rows that expect true prove that the settings were applied.
		role.showSwornRedPoint = false;
		config(settings);
		expect(role.showSwornRedPoint).toBe(shows);
		if (settings === "{broken") expectFault("settings");
	});

	it("keep the talks in the tavern, and what others have written", () => {
		// The stored forms are mixed: a filled list and a "0" both become booleans, the count
		// comes as a string, and the missing flag reads as false.
		const tavern = { isBackNpc: [1], isNpc: "0", count: "7", gList: [1490] };
		config({ tavern, later: { x: 1 } });
		expect(role.tavern).toMatchObject({
			isBackNpc: true,
			isNpc: false,
			isSpeGeneral: false,
			autoCount: 7,
		});
		role.tavern.isNpc = true;
		// Saved and loaded again, so that the checks below see what the server has kept, not what
		// the client still holds.
		role.sendGameConfigData();
		world.settle();
		Connection.get().send(P.C_2_S_LOAD_CHAR_INFO, {});
		world.settle();
		expect(role.getGameConfig("later")).toEqual({ x: 1 });
		// Writing changes only what the client knows: the new flag is stored as "1" and the absent
		// one as "0", while `isBackNpc` keeps its list form and `gList` is untouched.
		expect(role.getGameConfig("tavern")).toMatchObject({
			isBackNpc: [1],
			isNpc: "1",
			isSpecialGeneral: "0",
			gList: [1490],
		});
	});
});

describe("checks", () => {
	// Only a percentage between 0 and 100 lowers the price. No entry, 0, 100 and 150 all give the
	// factor 1, so a missing discount can never make things free.
	it.each([
		[undefined, 1],
		[0, 1],
		[25, 0.25],
		[100, 1],
		[150, 1],
	])("a discount of %s percent makes the factor %s", (percentage, factor) => {
		if (percentage !== undefined) role.setDiscountInfo(7, percentage);
		expect(role.getDiscountById(7)).toBe(factor);
	});

	it.each([
		[1, 0.2, 120],
		[8, 0.2, 80],
		[8, 1, 100],
		[4, 20, 180],
		[2, 0, 100],
		[30, 0, 100],
	])("a festival's bonus %s of %s makes %s of 100", (index, bonus, value) => {
		// Ten bonuses, of which one is set. Index 30 lies beyond the list and must leave the value
		// at 100, as a bonus of 0 does.
		const add = Array.from({ length: 10 }, (_, i) => (i === index ? bonus : 0));
		tell(world, P.S_2_C_LOAD_FESTIVAL_INFO, { add });
		expect(role.getFestivalAddValue(index, 100)).toBeCloseTo(value);
	});

	// The third purchase uses up what VIP 0 allows; at VIP 15 the same three leave room for more.
	it.each([
		[2, 0, true],
		[3, 0, false],
		[3, 15, true],
	])(
		"after %s purchases of orders who has just paid for VIP %s may buy more: %s",
		(bought, vip_level, may) => {
			Object.assign(role.charInfo ?? {}, { buy_military_times: bought });
			tell(world, P.S_2_C_ACCOUNT_INFO, { vip_level });
			expect(role.isCanBuyOrder()).toBe(may);
		},
	);

	it("offer the lost income of chores whose day is used up", () => {
		tell(world, P.S_2_C_LOAD_COLLECTION_INFO, {
			perDayCollectionTotalNum: 3,
			perDayCollectionNum: 3,
		});
		tell(world, P.S_2_C_PLAY_JAR_INFO, { hitCount: 2 });
		const offered = (state: number) => {
			Object.assign(role.charInfo ?? {}, { income_find_state: state });
			return [1, 5, 10].filter((kind) => role._isCouldFind(kind));
		};
		// The state is read as bits: with none set nothing is offered, the lowest offers kind 1,
		// and the next one withdraws it. Kinds 5 and 10 stay out in all three states.
		expect([0, 0b01, 0b11].map(offered)).toEqual([[], [1], []]);
	});

	it("keep passed campaigns once, and the tower's height", () => {
		for (const id of [0, "1203", 1203]) role.campaignProgressId = id;
		// The text "1203" and the number 1203 are the same campaign and leave one entry.
		expect(role.campaignProgressAry).toEqual([1, 1203]);
		tell(world, P.S_2_C_LOAD_TRIALS_TOWER_INFO, { curMaxLayerNo: 520 });
		expect(role.towerTierCount).toBe(400);
	});
});

it("takes each resource from its own field", () => {
	// Every field has a value of its own, so two that were swapped would show. Several names
	// differ between message and role, such as `goldenCoins` and `gold`, or `soul_num` and
	// `weaponSoul`.
	tell(world, P.S_2_C_UPDATE_BENEFIT, {
		money: 1,
		goldenCoins: 2,
		geste: 3,
		food: 4,
		militoryOrder: 5,
		insignia_num: 6,
		soul_num: 7,
		soldier_num: 8,
	});
	expect(role).toMatchObject({
		money: 1,
		gold: 2,
		geste: 3,
		food: 4,
		militaryOrder: 5,
		insigniaNum: 6,
		weaponSoul: 7,
		charInfo: { soldier_num: 8 },
	});
});

it("gives a message one handler in each cache, and says so when there is a second", () => {
	const on = handlersOf("test");
	on(P.S_2_C_NEW_MAIL, () => {});
	// The second registration throws instead of replacing the first, and the error names the
	// message, so the clash can be found.
	expect(() => on(P.S_2_C_NEW_MAIL, () => {})).toThrow("S_2_C_NEW_MAIL");
});
