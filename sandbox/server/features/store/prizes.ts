/*
 * Turns a draw into one prize. An ordinary draw builds a list of weighted lots for its tier and
 * lets the game's dice choose among them, while a wish that has come true goes straight to the
 * wished goods. Both ways end in a single orange jade when there is nothing better to give.
 * Nothing here takes payment or hands the prize over; the caller gets plain goods and must do that
 * itself.
 */
import { AppointType } from "#core/enum/AppointEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { COMMON_DRAWING, WISH_STONES } from "#rules/drawRules";
import { table } from "#sandbox/content/pack";
import { GeneralJsonData } from "#static_data/GeneralJsonData";
import { setsUpTo } from "../../bag/Item";
import type { Goods } from "../../goods";
import type { Role } from "../../Role";
import { knowsGeneral } from "../generals/changes";
import { generalRow } from "../generals/Member";

const { BT_SILVER, BT_GOLD, BT_FINAL } = AppointType;

/** Generals who come by the draws for gold, in their lowest form. */
const DRAWN_GENERALS = [
	2203, 2232, 2242, 2252, 2422, 2432, 2442, 2503, 2542, 2712, 2722, 2753, 2822,
	2832, 2862,
];

/** A weight, and the prize if the role can have one. */
type Lot = readonly [weight: number, prize: Goods | undefined];

const weapons = () => Object.values(table("ExclusiveWeapon").ExclusiveWeapon);

export const weaponOf = (family: number) =>
	weapons().find(({ familyKey }) => familyKey === family);

const jade = (num: number): Goods => ({ type: Kind.ORANGE_JADE, num });
const one = (type: number, id: number | undefined) =>
	id ? { type, id, num: 1 } : undefined;

export function drawPrize(role: Role, tier: AppointType, wish: number): Goods {
	const lots =
		tier === BT_FINAL ? finalLots(role) : stoneLots(role, tier, wish);
	// A lot without a prize weighs nothing, so its share falls to the others. In silver the
	// weights add up to 95; if the wish has no stones, 45 and 15 remain, and jade comes 45 times
	// in 60.
	const lot = role.game.dice.weighted(lots, ([weight, prize]) =>
		prize ? weight : 0,
	);
	return lot?.[1] ?? jade(1);
}

/** What full luck brings. */
export function wishedPrize(
	role: Role,
	tier: typeof BT_GOLD | typeof BT_FINAL,
	wish: number,
): Goods {
	const prize =
		tier === BT_GOLD
			? one(Kind.ATTSTONE, WISH_STONES[tier][wish]?.at(-1))
			: one(Kind.EX_DRAWING, weaponOf(wish)?.drawingId ?? anyDrawing(role));
	return prize ?? jade(1);
}

function stoneLots(
	role: Role,
	tier: typeof BT_SILVER | typeof BT_GOLD,
	wish: number,
): Lot[] {
	const isGold = tier === BT_GOLD;
	const [low, middle, high] = WISH_STONES[tier][wish] ?? [];
	const general = role.game.dice.pick(
		DRAWN_GENERALS.filter((id) => !knowsGeneral(role, id)),
	);
	// The gold weights add up to 100. In silver the general's weight is 0, so none can come even
	// though one has been picked.
	return [
		[45, jade(isGold ? 60 : 2)],
		[25, one(Kind.ATTSTONE, low)],
		[8, one(Kind.ATTSTONE, middle)],
		[2, one(Kind.ATTSTONE, high)],
		[
			15,
			one(
				Kind.EQUIPMENT,
				equipmentFor(role, isGold ? role.level : role.level / 2),
			),
		],
		[isGold ? 5 : 0, one(Kind.GENERAL, general)],
	];
}

const finalLots = (role: Role): Lot[] => [
	[50, jade(200)],
	[42, { type: Kind.SOULWILL, num: 500 }],
	[5, one(Kind.EX_DRAWING, anyDrawing(role))],
	[3, one(Kind.EX_DRAWING, COMMON_DRAWING)],
];

/** A piece of the best set that can be worn at this level. */
function equipmentFor(role: Role, level: number): number | undefined {
	// Silver draws look at half the role's level, which for level 1 is 0.5 and is raised to 1.
	const [best = []] = setsUpTo(Math.max(1, level));
	return role.game.dice.pick(best)?.ident;
}

/**
 * Weapons count here if they have a drawing and their general serves the role's country.
 */
const anyDrawing = ({ game, country }: Role) =>
	game.dice.pick(
		weapons().filter(
			({ drawingId, generalId }) =>
				drawingId && new GeneralJsonData(generalRow(generalId)).serves(country),
		),
	)?.drawingId;
