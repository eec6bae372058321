/*
 * Red bags open at fixed times of the day, and a role may take one share of each. The shares left
 * are not stored but worked out from the time since the bag fell and from the roles that grabbed
 * one. Both the list and the check of a grab use this number.
 */
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import file from "../../../content/activities/HONGBAO.json";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { ActivityFeature } from "./ActivityFeature";
import { dayOf, midnightOf } from "./schedule";

/** Seconds in which the sample people empty a bag; until then they leave a few shares. */
const EMPTIED_IN = 7200;
const SPARED = 3;
const REFUSED = 1;

const BAGS = Object.entries(file.text).map(([time, bag]) => ({
	...bag,
	afterMidnight: Number(/\d+/.exec(time)?.[0]),
}));
type Bag = (typeof BAGS)[number];

/** Red bags that fall at certain hours; everybody may grab one share of each. */
export const redBags = new ActivityFeature(ACTIVITY_TYPE.HONGBAO, {
	/** What the role has grabbed, by the index of the bag. */
	today: () => ({ grabbed: {} as Record<number, number> }),
});

redBags.on(P.C_2_S_RED_PACKETS_INFO, bagList);

redBags.on(P.C_2_S_RED_PACKETS_GRAB, (role, { index }) => {
	const { grabbed } = redBags.of(role);
	const bag = BAGS.find((one) => one.index === index);
	// The start must be checked as well, since `sharesLeft` reports shares even before the bag
	// falls.
	const isOpen =
		bag && startOf(bag) <= clock.serverUTCTime && sharesLeft(bag, role) > 0;
	if (!isOpen || grabbed[index])
		return [
			reply(P.S_2_C_RED_PACKETS_GRAB, { ret: REFUSED, index }),
			bagList(role),
		];
	const { type } = bag;
	// Between half and one and a half times an even share, rounded up: 1000 in 10 shares gives 50
	// to 150.
	const num = Math.ceil(
		(bag.total / bag.num) * role.game.dice.between(0.5, 1.5),
	);
	grabbed[index] = num;
	role.gain({ type, num });
	return [
		reply(P.S_2_C_RED_PACKETS_GRAB, { ret: 0, index }),
		reply(P.S_2_C_RED_PACKETS_REWARD_INFO, { index, type, num }),
		bagList(role),
	];
});

const startOf = (bag: Bag) =>
	midnightOf(dayOf(clock.serverUTCTime)) + bag.afterMidnight;

function sharesLeft(bag: Bag, { game }: Role): number {
	const age = Math.max(0, clock.serverUTCTime - startOf(bag)) / EMPTIED_IN;
	if (age >= 1) return 0;
	// The square root makes the rush greatest at first. Of 103 shares, people hold 50 after half
	// an hour, leaving 53 less those of the roles. After two hours none are left.
	const byPeople = Math.floor((bag.num - SPARED) * Math.sqrt(age));
	const byRoles = game.allRoles.filter(
		(role) => redBags.of(role).grabbed[bag.index],
	).length;
	return Math.max(0, bag.num - byPeople - byRoles);
}

function bagList(role: Role) {
	return reply(P.S_2_C_RED_PACKETS_INFO, {
		redPackets: BAGS.map((bag) => ({
			index: bag.index,
			name: bag.name,
			type: bag.type,
			num: bag.num,
			startTime: startOf(bag),
			leftNum: sharesLeft(bag, role),
			myNum: redBags.of(role).grabbed[bag.index] ?? 0,
		})),
	});
}
