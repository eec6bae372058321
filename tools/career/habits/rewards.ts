/*
 * Collects what a role can claim without a fight: task rewards, mail, greetings, boxes and the
 * rewards of the day. Most requests are sent without a look at whether the reward is due, so a run
 * may ask again for what has been drawn before. Only the tasks and the boxes are chosen by the
 * role's state, and the tasks are read anew after each chapter, since drawing rewards can open the
 * next one.
 */
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { MAIL_TYPE, REWARD_DIALOG_TYPE as Reward } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { rowOf } from "#sandbox/server/bag/Item";
import { items } from "#sandbox/server/features/items";
import { tasks } from "#sandbox/server/features/tasks";
import type { Habit } from "./Habit";

/**
 * Sent in place of a task's id to claim the reward of the chapter itself.
 */
const WHOLE_CHAPTER = -1;

export const claimTasks: Habit = ({ role, ask }) => {
	// Goes on while the chapter rises: at chapter 3 it handles 3, and if that leads to 4 it
	// handles 4; if not, 3 < 3 ends it.
	for (let chapter = 0; chapter < tasks.of(role).chapter; ) {
		chapter = tasks.of(role).chapter;
		ask(P.C_2_S_CHAPTER_TASK_LOAD_INFO, {});
		// Taken after the load request, so that the lists fit the chapter just loaded.
		const { done, drawn } = tasks.of(role);
		const due = done.filter((id) => !drawn.includes(id));
		for (const task_id of [...due, WHOLE_CHAPTER])
			ask(P.C_2_S_CHAPTER_TASK_DRAW_REWARD, { chapter_id: chapter, task_id });
	}
};

export const readMail: Habit = ({ ask }) => {
	// Must come before the deletion, which covers mail of all types.
	ask(P.C_2_S_MAIL_DRAW_ALL_REWARD, {});
	ask(P.C_2_S_DEL_ALLMAIL, { mail_type: MAIL_TYPE.MAIL_TYPE_ALL });
};

/** A new player is greeted on so many days. */
const FIRST_DAYS = 7;

/** Rewards for staying, for having been away and for coming back. */
export const claimGreetings: Habit = ({ ask }) => {
	for (const rewardType of [Reward.ONLINE, Reward.OFFLINE, Reward.ONCE])
		ask(P.C_2_S_ONLINE_REWARD, { rewardType });
	for (let day = 1; day <= FIRST_DAYS; day++)
		ask(P.C_2_S_GET_SEVEN_DAYS_LOGIN_REWARD, { day });
	ask(P.C_2_S_USE_CASH_GIFT, {});
	ask(P.C_2_S_DRAW_VIP_REWARD, {});
};

export const openBoxes: Habit = ({ role, ask }) => {
	const boxes: readonly number[] = [
		ITEM_TYPE.ITEM_BOX,
		ITEM_TYPE.ITEM_LUCKY_BAG,
		ITEM_TYPE.ITEM_REWARD_PACA,
	];
	// Walks over a copy, because using up a box may change the list itself.
	for (const item of [...items.of(role).list])
		if (boxes.includes(rowOf(item).type) && rowOf(item).needLevel <= role.level)
			ask(P.C_2_S_USE_CHEST, { ep_db_id: item.id, num: item.count });
};

/** The day's tasks, their chests, and the stages that all lords have reached together. */
export const claimDay: Habit = ({ ask }) => {
	const { ItemList, LivenessList } = table("Liveness");
	ask(P.C_2_S_VITALITY_CHECKIN, {});
	// Object keys are strings, so the ids are turned back into numbers for the message.
	for (const ident of Object.keys(ItemList[0]?.LivenessTask ?? {}))
		ask(P.C_2_S_VITALITY_TASK_REWARD, { ident: Number(ident) });
	for (const { credit } of Object.values(LivenessList[0]?.Liveness ?? {}))
		ask(P.C_2_S_VITALITY_TAKE_REWARD, { credit });
	for (const stateId of Object.keys(table("Supremacy").Task))
		for (const rewardType of [0, 1])
			ask(P.C_2_S_SUPREMACY_DRAW_REWARD, {
				stateId: Number(stateId),
				rewardType,
			});
};
