import * as army from "./habits/army";
import * as campaigns from "./habits/campaigns";
import * as city from "./habits/city";
import * as daily from "./habits/daily";
import * as equipment from "./habits/equipment";
import * as estate from "./habits/estate";
import type { Habit } from "./habits/Habit";
import * as rewards from "./habits/rewards";

/** What the player does on each round, in this order. */
export const HABITS: readonly Habit[] = [
	rewards.readMail,
	rewards.claimGreetings,
	rewards.claimTasks,
	rewards.openBoxes,
	estate.harvest,
	estate.buyOrders,
	army.callGenerals,
	army.recruit,
	army.lineUpBest,
	estate.study,
	army.drill,
	army.transferSoldiers,
	army.gainInsight,
	army.raiseSkills,
	army.feast,
	estate.shopping,
	equipment.wear,
	city.hurry,
	city.build,
	city.move,
	equipment.cast,
	equipment.strengthen,
	equipment.sell,
	campaigns.conquer,
	campaigns.sweep,
	daily.climb,
	daily.duel,
	daily.smashJars,
	daily.hunt,
	daily.takeFields,
	daily.wearSeals,
	estate.drawFree,
	rewards.claimDay,
];
