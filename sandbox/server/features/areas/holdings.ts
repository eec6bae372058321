import { CommonConfig } from "#core/config/CommonConfig";
import { SeasonEnum } from "#core/enum/BuildEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { WorldObjectType } from "#core/enum/WorldMapEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { gradeOfPage, holdingHours, yieldAMinute } from "#rules/areaRules";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { gameTimeAt, secondsUntil } from "../../gameTime";
import { findPlayer, rivalsNear } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { roomForFood } from "../farm";
import { announce, areaRow } from "./homes";

const { HOUR } = CommonConfig;
const PAY_SECONDS = 60;
/** The sample people nearest to an area's tier hold some of its fields. */
const NEIGHBOURS = 36;

/** A field, as requests name it. */
export interface Field {
	readonly area_id: number;
	readonly page_id: number;
	readonly seq_no: number;
}

/** Times are server seconds. */
export interface Holding {
	readonly field: Field;
	/** A player's id; 0 keeps the sample people off a field that was given up. */
	readonly owner: number;
	end: number;
	paidUntil: number;
	protectedUntil: number;
	isExtended: boolean;
	isDoubled: boolean;
}

/** Who holds the farmlands and mines. Where nothing is saved, it follows from the field and the time. */
export const fieldHoldings = new Feature("field holdings", {
	shared: () => ({ byField: {} as Record<string, Holding> }),
});

const keyOf = ({ area_id, page_id, seq_no }: Field) =>
	`${area_id} ${page_id} ${seq_no}`;

export const termOf = (level: number): number => holdingHours(level) * HOUR;

export const isFarmland = ({ seq_no }: Field): boolean =>
	table("AreaRes").Object[seq_no]?.type === WorldObjectType.FARMLAND;

export const exists = ({ area_id, page_id, seq_no }: Field): boolean =>
	seq_no in table("AreaRes").Object &&
	page_id >= 1 &&
	page_id <= (areaRow(area_id)?.resourcePage ?? 0);

const begin = (field: Field, owner: number, seconds: number): Holding => ({
	field,
	owner,
	end: clock.serverUTCTime + seconds,
	paidUntil: clock.serverUTCTime,
	protectedUntil: 0,
	isExtended: false,
	isDoubled: false,
});

/** On every page, two of five fields belong to sample people, who take them again and again. */
function sampleHolding(field: Field): Holding | undefined {
	const { area_id, page_id, seq_no } = field;
	const { maxLevel = 0, initCountryType: country } = areaRow(area_id) ?? {};
	const turn = (area_id + 2 * page_id + 3 * seq_no) % 5;
	const dice = new Dice(keyOf(field));
	const owner = dice.pick(
		rivalsNear(maxLevel, NEIGHBOURS).filter(
			(rival) => !country || rival.country === country,
		),
	);
	if (turn > 1 || !owner) return undefined;
	const term = termOf(owner.level);
	const left = term - ((clock.serverUTCTime + dice.whole(0, term)) % term);
	return { ...begin(field, owner.id, left), isDoubled: turn === 0 };
}

export function holdingOf(game: Game, field: Field): Holding | undefined {
	const saved = fieldHoldings.ofAll(game).byField[keyOf(field)];
	const holding = saved ?? sampleHolding(field);
	return holding?.owner ? holding : undefined;
}

/** Saves a holding that is new or has changed, and tells everybody. */
export function keep(game: Game, holding: Holding): void {
	fieldHoldings.ofAll(game).byField[keyOf(holding.field)] = holding;
	announce(game, ownersOf(game, holding.field, [holding.field.seq_no]));
}

export function ownersOf(
	game: Game,
	{ area_id, page_id }: Omit<Field, "seq_no">,
	numbers: readonly number[],
) {
	const res_infos = numbers.map((seq_no) => {
		const holding = holdingOf(game, { area_id, page_id, seq_no });
		const owner = holding && findPlayer(game, holding.owner);
		return {
			id: seq_no,
			owner_name: owner?.name ?? "",
			countryId: owner?.country ?? 0,
			plunderFlag: Number(holding?.isDoubled ?? false),
			plunderCdTime: secondsUntil(holding?.protectedUntil),
		};
	});
	return reply(P.S_2_C_AREA_RES_INFO, { area_id, page_id, res_infos });
}

export function countsOf(role: Role) {
	const own = Object.values(fieldHoldings.ofAll(role.game).byField).filter(
		({ owner }) => owner === role.id,
	);
	const fram_nums = own.filter(({ field }) => isFarmland(field)).length;
	return { fram_nums, silver_nums: own.length - fram_nums };
}

/** What a field yields in so many seconds, before autumn and doubling. */
export function yieldOf(field: Field, level: number, seconds: number) {
	const isFood = isFarmland(field);
	const rate = yieldAMinute(isFood, level, gradeOfPage(field.page_id));
	const num = Math.floor((rate * seconds) / 60);
	return { type: isFood ? Kind.FOOD : Kind.COIN, num };
}

/** Pays the owner what has grown since the last time. */
export function payYield(game: Game, holding: Holding): void {
	const role = game.role(holding.owner);
	const until = Math.min(clock.serverUTCTime, holding.end);
	if (!role || until <= holding.paidUntil) return;
	const isAutumn = gameTimeAt(game, until).season === SeasonEnum.AUTUMN;
	const times = (isAutumn ? 2 : 1) * (holding.isDoubled ? 2 : 1);
	const seconds = (until - holding.paidUntil) * times;
	const { type, num } = yieldOf(holding.field, role.level, seconds);
	// Clients refuse to harvest into a barn that is full to the grain.
	const room = type === Kind.FOOD ? Math.max(0, roomForFood(role) - 1) : num;
	role.gain({ type, num: Math.min(num, room) });
	holding.paidUntil = until;
}

/** Gives a field to a role, or to nobody. The old owner gets the rest of its yield. */
export function handOver(game: Game, field: Field, heir?: Role): void {
	const old = holdingOf(game, field);
	if (old) payYield(game, old);
	keep(game, begin(field, heir?.id ?? 0, termOf(heir?.level ?? 0)));
	for (const role of [game.role(old?.owner ?? 0), heir])
		role?.send(P.S_2_C_UPDATE_RES_NUMS, countsOf(role));
}

fieldHoldings.onArrival((role) =>
	reply(P.S_2_C_UPDATE_RES_NUMS, countsOf(role)),
);

fieldHoldings.every(PAY_SECONDS, (game) => {
	const { byField } = fieldHoldings.ofAll(game);
	for (const [key, holding] of Object.entries(byField)) {
		payYield(game, holding);
		if (secondsUntil(holding.end)) continue;
		if (game.role(holding.owner)) handOver(game, holding.field);
		else delete byField[key];
	}
});
