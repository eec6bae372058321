/*
 * Prints to the console how a player gets on during a career. After each visit, write compares the
 * role's present state with what earlier calls left in the diary's sets, map and waits, so days
 * must not run backwards. It tells what is new: a step in levels, a milestone, a beaten foe, a
 * hurdle that is gone or a long wait that has ended. The level report also closes the player's
 * ledger. At the end, close lists the hurdles that remain and whatever the earlier calls never
 * saw.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { BuildEnum } from "#core/enum/BuildEnum";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { LevelLimitTypeEnum } from "#core/enum/GameEnum";
import { MATERIALS } from "#core/enum/goodsKinds";
import { isEquipment, isFlag } from "#core/enum/itemKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { table } from "#sandbox/content/pack";
import { rowOf } from "#sandbox/server/bag/Item";
import { isBorn } from "#sandbox/server/features/children/Child";
import { buildingLevel, openConditions } from "#sandbox/server/features/city";
import { household } from "#sandbox/server/features/confidants/household";
import { offspring } from "#sandbox/server/features/confidants/offspring";
import { familyOf, generalRow } from "#sandbox/server/features/generals/Member";
import { powerOf } from "#sandbox/server/features/generals/power";
import { lineUp, membersOf } from "#sandbox/server/features/generals/roster";
import { stage } from "#sandbox/server/features/generals/stage";
import { books } from "#sandbox/server/features/growth/books";
import { soulSeals } from "#sandbox/server/features/growth/soulSeals";
import { items, wornBy } from "#sandbox/server/features/items";
import { lord } from "#sandbox/server/features/lord";
import { supremacy } from "#sandbox/server/features/supremacy";
import { CITY_LEVEL, openTasks, tasks } from "#sandbox/server/features/tasks";
import type { Role } from "#sandbox/server/Role";
import { sum } from "#utils/sum";
import { nextFoes } from "./habits/campaigns";
import type { Player } from "./Player";

/** Levels between two lines of the report. */
const STEP = 10;
/** Days for which something may hold a player up without a word. */
const PATIENCE = 7;
const OPENING = /(.*)_OPEN_LEVEL$/;

/** Features by the level that opens them: functions, entries of the menu, and what only the client knows. */
const openings: readonly (readonly [name: string, level: number])[] = [
	...Object.values(table("Types").Function[0]?.Type ?? {}).map(
		({ name, level }) => [name, level] as const,
	),
	...table("MainCityDialogConfig").MenuItem.map(
		({ label, lvlLimit }) => [label, lvlLimit] as const,
	),
	...Object.entries(CommonConfig).flatMap(([name, level]) => {
		// A name that doesn't match gives null, so the feature stays undefined and the entry is
		// dropped; X_Y_OPEN_LEVEL would become x_y.
		const [, feature] = OPENING.exec(name) ?? [];
		return feature ? [[feature.toLowerCase(), Number(level)] as const] : [];
	}),
];

/**
 * One child is enough, and a later stage counts for the earlier ones too, as the sections are
 * compared as numbers.
 */
const hasChildAt = (role: Role, section: number): boolean =>
	offspring.of(role).children.some(({ stage }) => stage >= section);

/** What he has reached in the features that open late. */
const milestones: Readonly<Record<string, (role: Role) => unknown>> = {
	"a lord who may choose a strategy": (role) => lord.of(role).level >= 10,
	"a confidant": (role) => household.of(role).confidants.length,
	"a wife": (role) => household.of(role).wife,
	"a child": (role) => offspring.of(role).children.some(isBorn),
	"a grown child": (role) => hasChildAt(role, Section.SIX),
	"an awake child": (role) => hasChildAt(role, Section.NINE),
	"a child back from its city": (role) => hasChildAt(role, Section.TWELVE),
	"a child with all drills": (role) => hasChildAt(role, Section.FOURTEEN),
	"a soul seal": (role) => Object.keys(soulSeals.of(role).awake).length,
	"a military book": (role) => books.of(role).owned.length,
	"the first level of the appointment stage": (role) => stage.of(role).level,
	"a war flag": (role) =>
		items.of(role).list.some((item) => isFlag(rowOf(item))),
	"a general's skin": (role) => role.items(Kind.GENERAL_SKIN).length,
	"a refined item": (role) =>
		items.of(role).list.some(({ refined }) => refined?.first),
	"a mixed stone": (role) =>
		role
			.items(Kind.ATTSTONE)
			.some(([id]) => (table("AttStone").AttStone[id]?.level ?? 0) > 1),
	"build queues beyond the second": (role) => role.saved.vip,
};

/** Materials and what has a keeper of its own lie elsewhere. */
const isPlain = ({ game }: Role, kind: number) =>
	!MATERIALS.includes(kind) && !game.keepers.has(kind);

/** What keeps the role from going on. */
function hurdlesOf(role: Role): string[] {
	const buildings = openConditions(role)
		.filter(({ type }) => type === LevelLimitTypeEnum.BUILD)
		.map(({ value0, value1 }) => `building ${value0} at level ${value1}`);
	// A foe above the role's own level is not yet counted as a hurdle.
	const foes = nextFoes(role)
		.filter(({ foe }) => foe.level <= role.level)
		.map(({ campaign, foe }) => `foe ${foe.name} of ${campaign.name}`);
	const { done } = tasks.of(role);
	const open = openTasks(role)
		.filter(({ taskType }) => taskType !== CITY_LEVEL)
		.filter(({ ident, level }) => level <= role.level && !done.includes(ident))
		.map(({ name }) => `task ${name}`);
	// The texts serve as keys in the diary, so a changed text is a new hurdle: when level 5 of a
	// building is reached and level 6 is asked for, the days start again.
	return [...buildings, ...foes, ...open];
}

/** How far the fighters' equipment is strengthened, which takes most of the silver. */
function equipmentOf(role: Role): string {
	const worn = lineUp(role)
		.flatMap(({ member }) => wornBy(role, member.id))
		.filter((item) => isEquipment(rowOf(item)));
	const level = Math.round(sum(worn, (item) => item.level) / worn.length);
	return `equipment at level ${level} of ${buildingLevel(role, BuildEnum.SHOP)}`;
}

/** Tells when something new has come after a long time without. */
class Wait {
	/**
	 * The highest count seen so far.
	 */
	private count = 0;
	private since = 1;

	constructor(private readonly name: string) {}

	look(count: number, day: number): void {
		// A count that stays or falls lets the wait run on.
		if (count <= this.count) return;
		// With the last rise on day 3 and the next on day 10 this gives 7, just enough for a line.
		// A second rise on the same day gives 0.
		const days = day - this.since;
		if (days >= PATIENCE)
			console.log(`  no new ${this.name} for ${days} days until day ${day}`);
		// The wait starts anew with every rise, whether or not a line was printed.
		this.since = day;
		this.count = count;
	}
}

/**
 * Milestones answer with counts, objects or booleans, so only truthiness matters: no confidants
 * gives 0 and leaves the name out. flatMap keeps a string whole and drops the empty array.
 */
const reachedBy = (role: Role): string[] =>
	Object.entries(milestones).flatMap(([name, isReached]) =>
		isReached(role) ? name : [],
	);

/** Tells when levels were reached, what opened on them, and what has held the player up. */
export class Diary {
	/**
	 * The level at the last report, or 0 before the first one.
	 */
	private told = 0;
	/** Milestones and foes who have fallen for good. */
	private readonly reached = new Set<string>();
	/** The day since which each hurdle has been there. */
	private readonly since = new Map<string, number>();
	/** Kinds of goods that the role has held. */
	private readonly held = new Set<string>();
	/** Families of the generals who have ever served. */
	private readonly met = new Set<number>();
	private readonly levels = new Wait("level");
	private readonly doors = new Wait("door");
	private readonly generals = new Wait("general");

	write(player: Player, day: number): void {
		const { role, beaten } = player;
		// Counts from the level last told, not from round tens: after a report at level 14 the
		// next comes at 24 or above. The first call reports at any level.
		if (role.level >= this.told + STEP || !this.told)
			this.writeLevel(player, day);
		// Object keys are strings, which is why close turns each ident into a string before it
		// looks here.
		for (const kind of Object.keys(role.saved.goods)) this.held.add(kind);
		// Milestones and beaten foes share one set of names. A name stays in it, so a milestone
		// that is lost and regained is told once.
		for (const name of [...reachedBy(role), ...beaten]) {
			if (!this.reached.has(name)) console.log(`  day ${day}: ${name}`);
			this.reached.add(name);
		}
		// An insight changes a general's id but not his family, so he isn't counted as a new one.
		// As the set only grows, dismissing somebody doesn't lower the count either.
		for (const { id } of membersOf(role)) this.met.add(familyOf(id));
		const doors = openings.filter(([, opens]) => opens <= role.level);
		this.levels.look(role.level, day);
		this.doors.look(doors.length, day);
		this.generals.look(this.met.size, day);
		const hurdles = hurdlesOf(role);
		// Only the first sighting sets the day; later visits must not overwrite it, or no hurdle
		// would grow old.
		for (const hurdle of hurdles)
			if (!this.since.has(hurdle)) this.since.set(hurdle, day);
		// Hurdles that are gone leave the map, told only if they lasted long enough. One that
		// returns starts with a new day. A Map allows the current entry to be deleted while it is
		// walked through.
		for (const [hurdle, since] of this.since) {
			if (hurdles.includes(hurdle)) continue;
			this.since.delete(hurdle);
			if (day - since >= PATIENCE)
				console.log(`  held up for ${day - since} days by ${hurdle}`);
		}
	}

	private writeLevel({ role, ledger }: Player, day: number): void {
		const { level, game } = role;
		// Takes what lies above the last told level up to the present one: from 14 to 25 that is
		// 15 to 25, so no opening is told twice.
		const opened = openings
			.filter(([, opens]) => opens > this.told && opens <= level)
			.map(([name]) => name);
		const { stage } = supremacy.ofAll(game);
		console.log(
			`day ${day}, level ${level}, stage ${stage} of the server:`,
			[...new Set(opened)].join(", "),
		);
		console.log(`  power ${powerOf(role)}, ${equipmentOf(role)}`);
		// Closing the ledger empties its entries, so these lines cover what moved since the
		// previous level report.
		for (const line of ledger.close()) console.log(`  ${line}`);
		// Set last, because the filter above still needs the old level.
		this.told = level;
	}

	/** What still stands in the way at the end, and what the player has never met. */
	close({ role, defeats }: Player, day: number): void {
		console.log(`day ${day}, level ${role.level}`);
		// What is left in the map has not been overcome, and is told however short its time.
		for (const [hurdle, since] of this.since)
			console.log(`  held up since day ${since} by ${hurdle}`);
		const missing = Object.keys(milestones).filter(
			(name) => !this.reached.has(name),
		);
		console.log("never reached:", missing.join(", "));
		// A win deletes the place from the defeats, so these are the places where the last noted
		// fight was lost.
		console.log("lost last against:", [...defeats.keys()].join(", "));
		const fighters = lineUp(role).map(({ member }) => generalRow(member.id));
		console.log(
			"fighters:",
			fighters.map((row) => `${row.name} (${row.qualityType})`).join(", "),
		);
		const goods = Object.values(table("Types").Cost[0]?.Type ?? {})
			.filter(({ ident }) => isPlain(role, ident))
			.filter(({ ident }) => !this.held.has(String(ident)))
			.map(({ name }) => name);
		console.log("never held:", goods.join(", "));
		// Deeds come from the features themselves, and those with a count of 0 remain. Several
		// features may name the same deed, hence the set below.
		const deeds = role.game.features
			.flatMap((feature) => [...feature.deeds.keys()])
			.filter((deed) => !role.count(deed));
		console.log("never done:", [...new Set(deeds)].join(", "));
	}
}
