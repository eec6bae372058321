/*
 * Pays rewards for gold spent, recharges, days, hours, fights and ranks without a request from the
 * client. Deeds call a handler at once, while time and rank are checked every 60 seconds for the
 * game's players. Where goals rise step by step, mailGoals keeps the last value in `mailed` and
 * sends what lies between it and the new one.
 */
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Dice } from "#sandbox/Dice";
import consumeFile from "../../../content/activities/CONSUME_NEW.json";
import dropFile from "../../../content/activities/EX_DROP.json";
import festivalFile from "../../../content/activities/FESTIVAL.json";
import payFile from "../../../content/activities/PAY.json";
import salaryFile from "../../../content/activities/TIMING_SALARY.json";
import towerFile from "../../../content/activities/TOWER_RANK.json";
import { Feature } from "../../Feature";
import { rankIn } from "../../players";
import type { Role } from "../../Role";
import { floorRanking } from "../tower/tower";
import { ActivityFeature } from "./ActivityFeature";
import { daysPlayed } from "./goals";
import { drop, type Listed, mailRewards } from "./rewards";
import { roundOf } from "./schedule";

// Activities that pay by themselves: their panels have no button.

const CHECK_SECONDS = 60;

type Goals = Readonly<Record<string, Listed>>;

/** Mails the rewards of the goals that a value has newly passed. */
function mailGoals(
	role: Role,
	feature:
		| ActivityFeature<{ mailed: number }>
		| ActivityFeature<object, { mailed: number }>,
	goals: Goals,
	value: number,
	reason: (goal: string) => string,
	title = (_goal: string) => feature.title,
): void {
	// Goals above the old value and up to the new one are paid. From 50 to 120, a goal of 100 is
	// mailed and one of 200 waits.
	const state = feature.of(role);
	for (const [goal, rewards] of Object.entries(goals))
		if (state.mailed < Number(goal) && Number(goal) <= value)
			mailRewards(role, title(goal), reason(goal), rewards);
	// Without this the next call would mail the same goals again.
	state.mailed = value;
}

export const spending = new ActivityFeature(ACTIVITY_TYPE.CONSUME_NEW, {
	fresh: () => ({ mailed: 0 }),
});

spending.onDeed("pay gold", (role, gold) => {
	// `mailed` is also the sum spent so far: 300 and then 250 make 550, which passes a goal of
	// 500.
	const spent = spending.of(role).mailed + gold;
	mailGoals(
		role,
		spending,
		consumeFile.text,
		spent,
		(goal) => `主公累计消费已达${goal}元宝，奖励随信奉上。`,
	);
	return undefined;
});

export const singleRecharge = new ActivityFeature(ACTIVITY_TYPE.PAY);

singleRecharge.onDeed("recharge", (role, gold) => {
	// Whole-number keys come in rising order, so findLast picks the highest goal reached: with
	// goals of 100 and 500, 300 gold gives the reward for 100 alone.
	const [goal, rewards] =
		Object.entries(payFile.text).findLast(([goal]) => Number(goal) <= gold) ??
		[];
	if (rewards)
		mailRewards(
			role,
			singleRecharge.title,
			`主公单笔充值满${goal}元宝，奖励随信奉上。`,
			rewards,
		);
	return undefined;
});

export const festival = new ActivityFeature(ACTIVITY_TYPE.FESTIVAL, {
	fresh: () => ({ mailed: 0, days: [] as number[] }),
});

festival.every(CHECK_SECONDS, (game) => {
	for (const role of game.players.filter((one) => festival.runsFor(one))) {
		const days = daysPlayed(role, festival.of(role).days);
		mailGoals(
			role,
			festival,
			festivalFile.text.reward,
			days,
			(goal) => `佳节期间主公已登门${goal}日，薄礼随信奉上。`,
		);
	}
});

/** The name of the two hours in which this one lies. */
const doubleHour = (hour: number) =>
	"子丑寅卯辰巳午未申酉戌亥"[Math.floor(((hour + 1) % 24) / 2)];

export const salary = new ActivityFeature(ACTIVITY_TYPE.TIMING_SALARY, {
	// The hour starts again at 0 each day, so the mark must too.
	today: () => ({ mailed: 0 }),
});

salary.every(CHECK_SECONDS, (game) => {
	for (const role of game.players.filter((one) => salary.runsFor(one)))
		mailGoals(
			role,
			salary,
			salaryFile.text,
			clock.date.getHours(),
			(hour) => `今日${hour}时的俸禄已到，请主公查收。`,
			// The mail box shows four characters of a title.
			(hour) => `${doubleHour(Number(hour))}时俸禄`,
		);
});

export const extraDrops = new ActivityFeature(ACTIVITY_TYPE.EX_DROP);

extraDrops.onDeed("win a fight", (role) => {
	const { rate, reward } = dropFile.text;
	const dice = new Dice(`drop ${role.id} ${role.count("win a fight")}`);
	const found = dice.chance(rate / 100) && dice.pick(reward);
	// It follows the fight's own answer, so that the client can keep it for after the replay.
	if (found) clock.soon(() => role.sendAll(drop(role, [found])));
	return undefined;
});

/** Pays for the rank in the tower when a round has ended, so its state outlives the round. */
export const towerRace = new Feature("tower race", {
	fresh: () => ({ endTime: 0 }),
});

towerRace.every(CHECK_SECONDS, (game) => {
	for (const role of game.players) {
		const state = towerRace.of(role);
		// The old round is paid before its end time is overwritten. Outside a round the time is 0,
		// so a rank is paid once.
		if (state.endTime && state.endTime <= clock.serverUTCTime) payRank(role);
		state.endTime = roundOf(ACTIVITY_TYPE.TOWER_RANK, role)?.endTime ?? 0;
	}
});

function payRank(role: Role): void {
	const rank = rankIn(floorRanking(role.game), role.id);
	// Keys are the last rank of each row: with rows 1, 3 and 10, rank 2 takes row 3. Rank 0 would
	// match the first row, hence the test of rank below.
	const [, rewards] =
		Object.entries(towerFile.text).find(([last]) => rank <= Number(last)) ?? [];
	if (rank && rewards)
		mailRewards(
			role,
			towerFile.name,
			`主公在本轮闯塔中位列第${rank}名，奖励随信奉上。`,
			rewards,
		);
}
