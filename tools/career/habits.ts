import * as army from "./habits/army";
import * as campaigns from "./habits/campaigns";
import * as city from "./habits/city";
import * as daily from "./habits/daily";
import * as equipment from "./habits/equipment";
import * as estate from "./habits/estate";
import * as growth from "./habits/growth";
import type { Habit } from "./habits/Habit";
import * as household from "./habits/household";
import * as rewards from "./habits/rewards";

/** What the player does again and again during a visit, in this order. */
export const ALWAYS: readonly Habit[] = [
	rewards.readMail,
	rewards.claimGreetings,
	rewards.claimTasks,
	rewards.openBoxes,
	estate.harvest,
	estate.buyOrders,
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
];

/** What is worth doing once a visit. */
export const BEFORE_LEAVING: readonly Habit[] = [
	army.callGenerals,
	daily.climb,
	daily.duel,
	daily.smashJars,
	daily.hunt,
	daily.takeFields,
	daily.wearSeals,
	daily.letAssistantWork,
	growth.fightElites,
	growth.buyForInsights,
	growth.holdSeniorFeasts,
	growth.keepHorses,
	growth.trainTroops,
	growth.forgeWeapons,
	growth.learn,
	household.meetPeople,
	household.sendOut,
	household.sail,
	estate.drawFree,
	rewards.claimDay,
];
