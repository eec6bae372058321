import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

export type PurpleRecord = ReceivedRecord<
	typeof P.S_2_C_PURPLE_CHILD_POLITICS_INFO
>;

/** The numbers of the record. The "red" ones are those that the child brought from its city. */
type Numbers = Omit<
	PurpleRecord,
	"pp" | "pos" | "stage" | "skillNum" | "skillId" | "weaponId" | "weaponCd"
>;

/** The drill of a purple child. */
export interface ChildPurpleData extends Numbers {
	/** Found by digging. */
	readonly skillIds: readonly number[];
	/** The server second from which the weapon can be changed again. */
	weaponCd: number;
}

/** The most that the drill adds. */
const MOST = { attribute: 12, growth: 0.3, soldiers: 10_000 };

/** Rounded to five decimals, of which the last one goes. */
export const cut = (value: number) => Number(value.toFixed(5).slice(0, -1));

/** A value of a purple child, and how far the drill can raise it. */
export interface PurpleValue {
	readonly cur: number;
	readonly max: number;
}

export function purpleValues(data?: Numbers) {
	const attribute = (red = 0, drilled = 0): PurpleValue => ({
		cur: cut(red + drilled),
		max: cut(cut(red) + MOST.attribute),
	});
	const growth = (red = 0, drilled = 0): PurpleValue => ({
		cur: cut(red + drilled),
		max: data ? cut(red + MOST.growth) : 0,
	});
	return {
		leader: attribute(data?.redLeader, data?.leader),
		strength: attribute(data?.redAttack, data?.attack),
		intellect: attribute(data?.redMentality, data?.mentality),
		leaderInc: growth(data?.redLeaderIncrease, data?.leaderIncrease),
		strengthInc: growth(data?.redAttackIncrease, data?.attackIncrease),
		intellInc: growth(data?.redMentalityIncrease, data?.mentalityIncrease),
		soldiers: {
			cur: data ? data.redSoldierNum + data.soldierNum : 0,
			max: data ? data.redSoldierNum + MOST.soldiers : 0,
		},
	};
}

export type PurpleValues = ReturnType<typeof purpleValues>;
