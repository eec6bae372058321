/*
 * Tests how a role's generals, formations and items follow the server's messages, against a
 * sandbox server. Before each test a role of level 90 arrives in a new world; `tell` then sends a
 * single message, and the assertions read the role's caches. The default formation starts with
 * general 1490 at place 5 and 519 at place 6, on which many expected values rest. The power tests
 * at the end build worlds of their own, since their spies and held-back messages must be in place
 * before the role arrives.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { FormationChangeResult as Result } from "#core/enum/GeneralEnum";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { ByteBuffer } from "#network/ByteBuffer";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { type Reply, reply } from "#sandbox/server/Reply";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { arrive, quietUi, tell } from "../../tools/test/arrive";
import type { Role } from "./Role";
import { RolePower } from "./role/RolePower";

let world: SandboxWorld;
let role: Role;

beforeEach(async () => {
	// Set before the arrival, so that whatever the log-in shows already goes to the quiet
	// interface.
	app.ui = quietUi();
	world = new SandboxWorld();
	role = await arrive(world, { level: 90 });
});

/**
 * A function, since `world` and `role` are replaced before each test.
 */
const server = () => world.game.role(Number(role.accId));

/** A general as the server tells him, with nothing but these values. */
const general = (values: object) => values as never;

describe("the roster", () => {
	const page = (is_over: number, ...ids: number[]) =>
		tell(world, P.S_2_C_ALLGENERAL_INFO, {
			is_over,
			generals: ids.map((id) => general({ id })),
		});

	it("arrives in pages, best quality first, and anew as a whole", () => {
		const ids = () => [...role.general.generalList.keys()];
		// A page with 0 is followed by another, one with -1 is the last. The four are sorted
		// across the pages: 2012 and 1489 came with the first, 1490 and 519 with the second.
		page(0, 1489, 2012);
		page(-1, 519, 1490);
		expect(ids()).toEqual([2012, 1490, 1489, 519]);
		expect(role.general.allGenerals.map(({ id }) => id)).toEqual(ids());
		// The roster was closed before, so this page begins a new one and the other three are
		// gone.
		page(-1, 519);
		expect(ids()).toEqual([519]);
	});

	it("takes single values, and never more soldiers than a general may lead", () => {
		const update = (type: number, value: number) =>
			tell(world, P.S_2_C_UPDATE_GENARALINFO, {
				values: [{ general_id: 1490, type, value }],
			});
		update(5, 1000);
		update(6, 800);
		expect(role.general.getGeneralById(1490)?.current_soldiers).toBe(800);
		update(5, 1200);
		expect(role.general.getGeneralById(1490)?.current_soldiers).toBe(1200);
	});

	it("knows who waits to be taken in, and at which level", () => {
		// Each number holds the level in its upper bits and the id in the lower 16: (10 << 16) |
		// 1489 is 656849, which reads as level 10 and id 1489. The second one has level 5 but the
		// id 0, and leaves no entry.
		tell(world, P.S_2_C_CRUITEGENRALIDS, { ids: [(10 << 16) | 1489, 5 << 16] });
		// He is on the list already: his level 10 must stay, and no second entry may appear.
		tell(world, P.S_2_C_ADD_GENARAL_CRUITED, { genaralId: 1489 });
		expect([...role.general.recruitList.values()]).toMatchObject([
			{ id: 1489, lvl: 10, name: "张飞" },
		]);
		tell(world, P.S_2_C_CRUITEGENERAL_RES, { res: 0, general_id: 1489 });
		// The answer to a preview comes before the record of the recruited one.
		tell(world, P.S_2_C_ADD_GENARAL_CRUITED, { genaralId: 5 });
		tell(world, P.S_2_C_GENERALINFOS, { res: 0, data: general({ id: 5 }) });
		tell(world, P.S_2_C_GENERALINFOS, { res: 0, data: general({ id: 1489 }) });
		expect(role.general.getGeneralById(1489)?.name).toBe("张飞");
		// The recruited 1489 has left the list, while 5 was only looked at and still waits.
		expect([...role.general.recruitList.keys()]).toEqual([5]);
		// When the main general leaves, the server is asked for the whole roster.
		role.general.mainGeneralId = 1489;
		tell(world, P.S_2_C_DISMISSGENERAL_RES, { res: 0, general_id: 1490 });
		expect(role.general.getGeneralById(1490)).toBeUndefined();
		// The keys are places, not ids: 1490 stood at place 5, which must be empty now.
		expect(role.formation.getDefaultFormation()?.generals.has(5)).toBe(false);
	});

	it("lets go of a general who leaves the stage in another form", () => {
		const seat = { type: 1, pos: 0 };
		// 1490 goes up and becomes 2012, then comes down and becomes 1490 again. If the mark were
		// removed only after the exchange on the way down, it would have passed on to 1490 and the
		// set would not be empty.
		tell(world, P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, {
			inherit_cell: general({
				...seat,
				general_id: 2012,
				old_general_id: 1490,
			}),
			general_info: general({ id: 2012 }),
		});
		expect([...role.general.inheritCellGenerals]).toEqual([2012]);
		tell(world, P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, {
			pos_type: seat.type,
			pos: seat.pos,
			old_general_id: 2012,
			general_info: general({ id: 1490 }),
		});
		expect(role.general.inheritCellGenerals.size).toBe(0);
	});

	it("adds what sworn brothers have reached", () => {
		const bond = app.staticData.generalLinkData.rows[0];
		const items = [{ ident: bond?.ident ?? 0, progress: 1 }];
		tell(world, P.S_2_C_SWORN_CONDITION_INFO, { general_id: 1490, items });
		// One bond reached gives one entry: the type of its first effect with that effect's value.
		const { effectType, value } = bond?.Effect[0] ?? {};
		expect([...(role.general.getGeneralById(1490)?.sworn_addon ?? [])]).toEqual(
			[[effectType, value]],
		);
	});
});

describe("derived values", () => {
	// At level 12 the first row agrees with 5 + 11 × 2 = 27 and 0.03 + 11 × 0.01 = 0.14, shown as
	// 14.00 per cent. Without decimals the 0.14 is cut to 0. With the last flag set, the level no
	// longer counts, and 5 and 3.00 remain. A placeholder without a value, such as {5}, stays in
	// the text as it is.
	it.each([
		["{1} {2%}", true, false, "27 14.00"],
		["{1} {2%}", false, false, "27 0"],
		["{1} {2%}", true, true, "5 3.00"],
		["{3} {5}", true, false, "3.00 {5}"],
	])(
		"fill the skill text %s (decimals %s, tenth level %s)",
		(text, decimals, tenth, filled) => {
			const effects = [
				{
					effectId: 1,
					Level: [
						{ value1: 2, value2: 0.01 },
						{ value1: 5, value2: 0.03 },
					],
				},
				{ effectId: 2, Level: [{ value1: 1, value2: 1 }] },
			];
			expect(
				role.general.computeSkillAttr(text, 12, effects, decimals, tenth),
			).toBe(filled);
		},
	);

	// The columns are VIP, level, drill pattern and reincarnations. The last agrees with one more
	// for every five levels from 60 on: 59 gives 0, 60 and 64 give 1, 65 gives 2, and 210 gives
	// (210 - 55) / 5 = 31.
	it.each([
		[0, 40, 1, 0],
		[0, 59, 1, 0],
		[1, 60, 2, 1],
		[5, 64, 4, 1],
		[2, 210, 3, 31],
		[6, 65, 5, 2],
	])(
		"allow VIP %i at level %i drill %i and %i reincarnations",
		(vip, level, drill, lives) => {
			role.vipLevel = vip;
			// The level is read through a getter, so the getter is replaced rather than a value
			// assigned.
			vi.spyOn(role, "level", "get").mockReturnValue(level);
			expect(role.general.getPatternType()).toBe(drill);
			expect(role.general.getMaxReincarnationTime()).toBe(lives);
		},
	);

	it("list a general's skins behind his plain look, and follow the one that he wears", () => {
		const ids = (id: number) =>
			role.general.getSkinsByGeneralId(id).map(({ ident }) => ident);
		tell(world, P.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, { skinList: [20001] });
		// 10001 is the plain look, listed first although the server named only 20001. A general
		// without skins gets an empty list, not one with his plain look alone.
		expect([ids(1490), ids(519)]).toEqual([[10001, 20001], []]);
		const hero = role.general.getGeneralById(1490);
		// Remembered to prove that the plain look brings back his own skill and not only his name.
		const skill = hero?.skill_id;
		tell(world, P.S_2_C_GENERAL_EXTRA_SKIN_USE, {
			generalId: 1490,
			skinId: 20001,
		});
		expect(hero?.name).toBe("关羽·单刀赴会");
		tell(world, P.S_2_C_GENERAL_EXTRA_SKIN_USE, {
			generalId: 1490,
			skinId: 10001,
		});
		expect([hero?.name, hero?.skill_id]).toEqual(["关羽", skill]);
	});

	it("ask for the sources of his strength when it is first read", () => {
		const hero = role.general.getGeneralById(1490);
		// The first read can only give 0, as the answers to what it asks for aren't there yet;
		// they arrive while the world settles.
		expect(hero?.generalAttack).toBe(0);
		world.settle();
		expect(hero?.generalAttack).toBe(hero?.totalAttack);
	});
});

describe("a formation", () => {
	// This is -1 as an unsigned number of 32 bits. The rows below use it as well as 0 where no
	// other general is concerned.
	const NOBODY = 4294967295;
	const change = (values: object) =>
		tell(world, P.S_2_C_FORMATION_GENARAL_CHANGE_RES, {
			formation_id: 1,
			...values,
		});
	// Place to general id, so a place that nobody holds is missing from the object.
	const places = () =>
		Object.fromEntries(role.formation.getDefaultFormation()?.generals ?? []);

	// Each row gives the result, the general and his new place, then the other general and his, in
	// the order of the parameters below. In the first, 1490 goes to 6 and 519 to 5. A general who
	// comes from outside and names another with place 0 drives him out; a general who leaves has
	// -1 as his new place.
	it.each([
		[
			"two change places",
			[Result.UP_SUCC, 1490, 6, 519, 5],
			{ 5: 519, 6: 1490 },
		],
		[
			"one moves to an empty place",
			[Result.UP_SUCC, 1490, 1, NOBODY, 0],
			{ 1: 1490, 6: 519 },
		],
		[
			"a new one takes an empty place",
			[Result.UP_SUCC, 7, 4, NOBODY, 0],
			{ 4: 7, 5: 1490, 6: 519 },
		],
		[
			"a new one drives another away",
			[Result.UP_SUCC, 7, 6, 519, 0],
			{ 5: 1490, 6: 7 },
		],
		["one leaves", [Result.DOWN_SUCC, 1490, -1, 0, 5], { 6: 519 }],
		[
			"one leaves for nobody",
			[Result.DOWN_SUCC, 1490, -1, NOBODY, 5],
			{ 6: 519 },
		],
		["a refusal", [Result.UP_FAIL, 1490, 1, 0, 0], { 5: 1490, 6: 519 }],
	])("after %s", (_, [change_res, genaral_id, pos, other, otherPos], then) => {
		change({
			change_res,
			genaral_id,
			formation_pos: pos,
			effect_genaral_id: other,
			effect_formation_pos: otherPos,
		});
		expect(places()).toEqual(then);
		// The formation keeps two maps, place to id and id to place, and each must be the inverse
		// of the other. The loop runs over the places only, so the equal sizes are needed to catch
		// an id that was left behind in the second map.
		const { generals, generals_pos } =
			role.formation.getDefaultFormation() ?? {};
		for (const [place, id] of generals ?? [])
			expect(generals_pos?.get(id)).toBe(place);
		expect(generals_pos?.size).toBe(generals?.size);
	});
});

describe("items", () => {
	/** Database id, row, wearer, seconds left, count. */
	type Item = readonly [number, number, number, number, number];

	// Writes the items as raw bytes behind the message's own values. The order and the width of
	// the writes are the format itself: a field that is moved or widened shifts everything after
	// it. Without items the tail is empty and data_len is 4.
	function load(...items: readonly Item[]): void {
		const tail = new ByteBuffer();
		for (const [dbId, id, wearer, expires, count] of items) {
			tail.writeInt(dbId);
			tail.writeShort(id);
			tail.writeShort(wearer);
			tail.writeInt(expires);
			tail.writeChar(0);
			tail.writeShort(1);
			tail.writeChar(0);
			tail.writeInt(count);
		}
		const bytes = tail.rest;
		server()?.sendAll([
			reply(P.S_2_C_EQUIPMENT_LOADALL_BEGIN, {}),
			// The size counts itself, and what follows.
			reply(P.S_2_C_EQUIPMENT_LOADALL, { data_len: bytes.length + 4 }, bytes),
			reply(P.S_2_C_EQUIPMENT_LOADALL_END, {}),
		]);
		world.settle();
	}

	// These are rows of the item table, whereas the tests below name items by their database ids,
	// 1 to 7.
	const [SWORD, ARMOUR, FLAG, BOX, CAST, BLADE] = [11, 12, 401, 321, 301, 225];

	// Runs after the outer hook, so the role has arrived, and these seven take the place of the
	// items that it came with. Swords 1 and 2 share a row, but only the first is worn.
	beforeEach(() =>
		load(
			[1, SWORD, 1490, -1, 1],
			[2, SWORD, 0, -1, 1],
			[3, FLAG, 0, -1, 1],
			[4, BOX, 0, 600, 1],
			[5, CAST, 0, -1, 3],
			[6, BLADE, 0, -1, 1],
			[7, ARMOUR, 1490, -1, 1],
		),
	);

	it("lie where they belong", () => {
		const { equipment } = role;
		// Sorted, because the order within the maps isn't under test; a missing map counts as an
		// empty one.
		const ids = (items?: ReadonlyMap<number, unknown> | null) =>
			[...(items?.keys() ?? [])].toSorted((a, b) => a - b);
		// The lists overlap. Sword 2 is in four of them, while the worn pieces 1 and 7 are in
		// equipList but neither in the bag nor in the store.
		expect(ids(equipment.allEquipList)).toEqual([1, 2, 3, 4, 5, 6, 7]);
		expect(ids(equipment.equipList)).toEqual([1, 2, 3, 7]);
		expect(ids(equipment.equipBagList)).toEqual([2, 3]);
		expect(ids(equipment.flagsBagList)).toEqual([3]);
		expect(ids(equipment.storeItemsList)).toEqual([2, 4, 5]);
		expect(ids(equipment.soloWeaponsBagList)).toEqual([6]);
		expect(ids(equipment.getEquipsByGeneralID(1490))).toEqual([
			ITEM_TYPE.ITEM_WEAPON,
			ITEM_TYPE.ITEM_CUIRASS,
		]);
		expect(role.usedWarehouseNum).toBe(2);
	});

	it("are put on in place of others", () => {
		// Item 2 goes on and item 1 comes off, so one leaves the warehouse as another enters it
		// and the count stays at 2.
		tell(world, P.S_2_C_ITEM_CHAGE_RES, {
			ret: 0,
			genaral_id: 1490,
			req_item_id: 2,
			effect_item_id: 1,
		});
		const worn = role.equipment.getEquipsByGeneralID(1490);
		expect(worn?.get(ITEM_TYPE.ITEM_WEAPON)?.dbId).toBe(2);
		expect(role.equipment.storeItemsList.has(1)).toBe(true);
		expect(role.usedWarehouseNum).toBe(2);
	});

	it("are used up piece by piece", () => {
		// Item 5 is a stack of three. The last piece removes the entry altogether instead of
		// leaving a count of 0, hence the undefined.
		const left = [1, 2, 3].map(() => {
			role.equipment.deleteItem(5);
			return role.equipment.castItemList.get(CAST)?.leftNum;
		});
		expect(left).toEqual([2, 1, undefined]);
		expect(role.equipment.allEquipList.has(5)).toBe(false);
	});

	it("pass to a general's next form, or back into the bags", () => {
		role.general.mainGeneralId = 1490;
		// The main general's rank, the two worn pieces and place 5 all go over to 2012.
		role.general.changeGeneral(1490, 2012);
		expect(role.general.mainGeneralId).toBe(2012);
		expect(role.equipment.getEquipsByGeneralID(2012)?.size).toBe(2);
		expect(role.formation.getDefaultFormation()?.generals.get(5)).toBe(2012);
		// With 0 there is no successor: pieces 1 and 7 return to the bags, which raises the count
		// from 2 to 4.
		role.general.changeGeneral(2012, 0);
		expect(role.equipment.equipBagList.get(1)?.generalId).toBe(0);
		expect(role.usedWarehouseNum).toBe(4);
	});

	it("tell of the end of the load once", () => {
		const ends: unknown[] = [];
		const target = {};
		events.on(EventEnum.EQUIP_LOAD_FINISHED, (all) => ends.push(all), target);
		// Even a load without items must end with the event, exactly once and with `true`.
		load();
		events.offTarget(target);
		expect(ends).toEqual([true]);
	});
});

it.each([VETERAN, ELDER])(
	"shows no change of power when a role of level $level arrives, and adds it up as the server does",
	async (who) => {
		const showChangeFightForce = vi.fn();
		app.ui = quietUi({ showChangeFightForce });
		// The outer hook's role arrived without the spy and at another level, so the world is
		// built anew.
		world = new SandboxWorld();
		role = await arrive(world, who);
		world.time.pass(3000);
		// One more sum on demand: if it differed from the power that the server told, the change
		// would reach the spy.
		RolePower.instance.computeTotalPower();
		world.time.pass(2000);
		// Without these two checks, an empty list of calls could also mean that no power was ever
		// computed.
		expect(role.canComputeFight()).toBe(true);
		expect(role.fightForce).toBeGreaterThan(0);
		expect(showChangeFightForce.mock.calls).toEqual([]);
	},
);

it("shows no change of power before the generals have come", async () => {
	const showChangeFightForce = vi.fn();
	app.ui = quietUi({ showChangeFightForce });
	world = new SandboxWorld();
	// Held back from before the arrival on, so that the role is there while its roster is not.
	const letPass = world.withhold(P.S_2_C_ALLGENERAL_INFO);
	role = await arrive(world, ELDER);
	// A sum without the generals is too low. Neither it nor the rise when they come may be shown
	// as a change.
	RolePower.instance.computeTotalPower();
	world.time.pass(3000);
	letPass();
	send(P.C_2_S_ALLGENERAL_INFO, {});
	world.time.pass(3000);
	// Proves that the roster did arrive, and that the silence isn't due to its absence.
	expect(role.general.isLoadAllGeneral).toBe(true);
	expect(showChangeFightForce.mock.calls).toEqual([]);
});

it("shows the power of a first bond that is sworn after the log-in", async () => {
	const showChangeFightForce = vi.fn();
	app.ui = quietUi({ showChangeFightForce });
	world = new SandboxWorld();
	const bonds: Reply[] = [];
	// Returning undefined keeps a message from the client; the bonds are collected here to be sent
	// later.
	world.pass = (message) => {
		if (message.id !== P.S_2_C_SWORN_CONDITION_INFO) return message;
		bonds.push(message);
		return undefined;
	};
	role = await arrive(world, ELDER);
	// Lets the log-in come to rest, so that the bonds then count as news and not as part of it.
	world.time.pass(20_000);
	world.pass = (message) => message;
	const [session] = world.game.online.values();
	for (const bond of bonds) session?.send(bond);
	world.time.pass(3000);
	// However many bond messages were kept back, the change is shown a single time.
	expect(showChangeFightForce).toHaveBeenCalledOnce();
});
