import * as army from "./habits/army";
import * as campaigns from "./habits/campaigns";
import * as children from "./habits/children";
import * as city from "./habits/city";
import * as contests from "./habits/contests";
import * as daily from "./habits/daily";
import * as equipment from "./habits/equipment";
import * as estate from "./habits/estate";
import * as finery from "./habits/finery";
import * as growth from "./habits/growth";
import type { Habit } from "./habits/Habit";
import * as household from "./habits/household";
import * as mastery from "./habits/mastery";
import * as raids from "./habits/raids";
import * as rewards from "./habits/rewards";
import * as rivals from "./habits/rivals";
import * as season from "./habits/season";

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
	season.campaignAbroad,
];

/** What is worth doing once a visit. */
export const BEFORE_LEAVING: readonly Habit[] = [
	army.callGenerals,
	army.chooseGeneral,
	daily.climb,
	daily.duel,
	daily.smashJars,
	daily.hunt,
	daily.takeFields,
	daily.wearSeals,
	estate.visitTavern,
	daily.letAssistantWork,
	growth.fightElites,
	growth.buyForInsights,
	growth.trade,
	growth.holdSeniorFeasts,
	growth.keepHorses,
	growth.trainTroops,
	growth.forgeWeapons,
	growth.learn,
	mastery.wakeSoulSeals,
	mastery.readBooks,
	mastery.appoint,
	finery.raiseFlags,
	finery.refine,
	finery.dressUp,
	finery.mixStones,
	contests.compete,
	rivals.attackNeighbour,
	rivals.leadTeam,
	contests.fightGuards,
	contests.breakFronts,
	raids.leadKnights,
	raids.joinRaid,
	household.meetPeople,
	household.court,
	children.bringUp,
	household.sendOut,
	household.sail,
	estate.drawFree,
	estate.drawJade,
	rewards.claimDay,
];

/** All that the chapters' tasks ask for, and what the game offers to whom the work takes too long. */
export const BY_TASKS: readonly Habit[] = [
	rewards.readMail,
	rewards.claimTasks,
	rewards.openBoxes,
	army.chooseGeneral,
	army.recruit,
	army.lineUpBest,
	army.drill,
	army.transferSoldiers,
	army.gainInsight,
	army.raiseSkills,
	estate.harvest,
	estate.study,
	estate.shopping,
	estate.drawFree,
	estate.visitTavern,
	equipment.wear,
	equipment.cast,
	equipment.strengthen,
	equipment.sell,
	city.hurry,
	city.build,
	city.move,
	campaigns.conquer,
	campaigns.sweep,
	daily.climb,
	daily.duel,
	daily.smashJars,
	daily.hunt,
	daily.takeFields,
	daily.wearSeals,
	daily.letAssistantWork,
	growth.keepHorses,
	army.feast,
	household.sail,
	household.meetPeople,
	household.sendOut,
	raids.leadKnights,
	contests.fightGuards,
];
