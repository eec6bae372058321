import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { investCost } from "#rules/investRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import type { Goods } from "../../goods";
import type { Role } from "../../Role";
import { city } from "../city";
import { startWait, waitOf } from "../coolDowns";
import { prestigeFor } from "../gains";

const START_VALUE = 100_000;
const WAIT_SECONDS = 300;
const SIZE_A_PRESTIGE = 10;

/** Lords invest silver in the development of their area, and gain prestige for it. */
export const investing = new Feature("investing", {
	shared: () => ({ areas: {} as Record<number, number[]> }),
});

/** An area's development, by the rows of its table. */
export function developmentOf(game: Game, area: number): number[] {
	const start = () =>
		Object.values(table("CityDevelop").CityDevelop).map(() => START_VALUE);
	return investing.ofAll(game).areas[area] ?? start();
}

/** Invests in the role's own area and returns what it gains; nothing when it may not. */
export function invest(
	role: Role,
	kind: number,
	sizeIndex: number,
): Goods | undefined {
	const { area } = city.of(role);
	const values = developmentOf(role.game, area);
	const size = Object.values(table("Types").CityDevelop[0]?.Type ?? {})[
		sizeIndex
	]?.value;
	const value = values[kind];
	if (!size || value === undefined || waitOf(role, "invest_cd_time"))
		return undefined;
	if (!role.pay({ type: Kind.COIN, num: investCost(size, value) }))
		return undefined;
	investing.ofAll(role.game).areas[area] = values.with(kind, value + size);
	startWait(role, "invest_cd_time", WAIT_SECONDS);
	const prestige = prestigeFor(role, size / SIZE_A_PRESTIGE);
	role.gain(prestige);
	return prestige;
}
