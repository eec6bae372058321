/*
 * Mirrors the role's elite troops and dispatch tasks from the server's messages and announces each
 * change to the screens. A troop list rebuilds the map of troops from static rows plus the
 * server's records; later answers change single troops in place. Appointing a commander touches
 * both the troop and the general's own data, which have to agree. Tasks arrive in portions between
 * a begin and an end message, and leave the list once their rewards are collected.
 */
import { Cache } from "#cache/Cache";
import { CommandSoldierData } from "#cache/command/CommandSoldierData";
import { DispatchTaskInfo } from "#cache/command/DispatchTaskInfo";
import { announceSoldiers } from "#cache/general/soldiers";
import { EventEnum } from "#core/enum/EventEnum";
import { DISPATCH_STATUS_TYPE as Status } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { type Materials, Wish } from "#rules/troopRules";
import { lang } from "#static_data/lang";
import { toast } from "#utils/ui";

type TroopList = ReceivedRecord<
	typeof P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST
>;

/** The role's elite troops and dispatch tasks. */
export class Command extends Cache {
	/** Places for troops of other camps: all, and those in use. */
	allUnclokPos = 0;
	leftUnclokPos = 0;
	/** Unlocked troops of the other kingdoms and of the neutral camp. */
	enmeyCountryNum = 0;
	neutralCountryNum = 0;
	/** The server time until which no troop can be reset. */
	militaryResetCD = 0;
	/** By id: the role's troops, then all others. Each list from the server brings new records. */
	readonly soldiersMap = new Map<number, CommandSoldierData>();
	/** The material that is wished for as the tasks' second reward; 0 for any. */
	dispatchSkillReward = 0;

	private tasks: DispatchTaskInfo[] = [];

	constructor() {
		super("Command");
		this.watchTroops();
		this.watchCommanders();
		this.watchTasks();
	}

	get resetTimeLeft(): number {
		// Never negative: with the reset at 1000 and the server at 940 this is 60, and from 1000
		// on it is 0.
		return Math.max(0, this.militaryResetCD - clock.serverUTCTime);
	}

	/** Finished, waiting, on their way; within each the higher grade, then the newer task first. */
	get tasksList(): DispatchTaskInfo[] {
		// Sorts a copy, so `tasks` itself stays in the order of arrival. Each later comparison
		// counts only when the earlier ones give 0.
		return this.tasks.toSorted(
			(a, b) => a.newStatus - b.newStatus || b.ident - a.ident || b.id - a.id,
		);
	}

	/** The ids of the generals who are away. */
	get disptachingGenerals(): ReadonlySet<number> {
		const places = this.tasks.flatMap(({ generals }) => generals);
		// An empty place has the id 0, and `|| []` makes `flatMap` drop it: places with 7, 0 and 9
		// give the set of 7 and 9.
		return new Set(places.flatMap(({ gernalId }) => gernalId || []));
	}

	/** The troops of one kind of soldiers. */
	getEliteForceSoldierByType(type: number): CommandSoldierData[] {
		// Keeps the order of the map, so the role's own troops come before the others.
		return [...this.soldiersMap.values()].filter(
			({ soldierType }) => soldierType === type,
		);
	}

	private watchTroops(): void {
		this.on(P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, (list) =>
			this.takeTroops(list),
		);
		this.on(P.S_2_C_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY, () =>
			toast(lang("horse.info.text42")),
		);
		this.on(P.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION, () =>
			toast(lang("etcheds.upgrade.text16")),
		);
		// For a skill and a reset the server sends no new counts of materials.
		this.on(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP, (answer) => {
			const troop = this.soldiersMap.get(answer.soldier_id);
			// Nothing is found before the first troop list or for an id without a static row; then
			// no cost is booked either.
			if (!troop) return;
			troop.upgradeSkillLevel(answer.skill_level, answer.pos);
			// The cost is read after the level was raised, so swapping these steps may book the
			// cost of another level.
			const skill = troop.skillsArray.find(({ pos }) => pos === answer.pos);
			// Costs are positive and are booked as negative additions: a cost of 5 is added as -5.
			// A skill that is not found books nothing.
			app.role.material.addMaterials(
				skill?.cost.map(({ id, num }) => ({ id, num: -num })) ?? [],
			);
			toast(lang("etcheds.upgrade.text16"));
			events.emit(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT);
		});
		this.on(
			P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET,
			({ items }) => {
				toast(lang("command.tip22"));
				app.role.material.addMaterials(items);
				events.emit(EventEnum.COMMAND_ELITE_TROOPS_RESET_SUC_ENENT);
			},
		);
	}

	private takeTroops(list: TroopList): void {
		const { eliteForceMap } = app.staticData.eliteForceJson;
		this.allUnclokPos = list.allUnclokPos;
		// The server sends the places still free to use; with 5 in all and 2 of them free, 3 are
		// in use.
		this.leftUnclokPos = list.allUnclokPos - list.canUnclokPos;
		this.enmeyCountryNum = list.enmeyCountryNum;
		this.neutralCountryNum = list.neutralCountryNum;
		this.militaryResetCD = list.military_reset_cd;
		// From here on the old records are detached. Whoever keeps a troop across a list holds
		// stale data and has to look it up again by id.
		this.soldiersMap.clear();
		for (const record of list.soldierList) {
			const row = eliteForceMap.get(record.soldier_id);
			if (!row) continue;
			const troop = new CommandSoldierData(row);
			troop.updateNetData(record);
			this.soldiersMap.set(troop.id, troop);
		}
		// Runs after the server's records, so it fills just the gaps and puts those troops behind
		// the role's own. They get no `updateNetData`.
		for (const [id, row] of eliteForceMap)
			if (!this.soldiersMap.has(id))
				this.soldiersMap.set(id, new CommandSoldierData(row));
		events.emit(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT);
	}

	private watchCommanders(): void {
		this.on(P.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, (answer) => {
			const troop = this.soldiersMap.get(answer.soldier_id);
			if (troop) this.appoint(answer.general_id, troop);
		});
		this.on(P.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, (answer) =>
			this.appoint(answer.general_id, undefined),
		);
	}

	/** Releases the general's former troop and the troop's former commander. */
	private appoint(generalId: number, troop?: CommandSoldierData): void {
		// Example: general 7 leads troop 1 and is sent to troop 2, led by 9. Troop 1 gets
		// commander 0, general 9 gets `military_id` 0, troop 2 gets 7, and general 7 gets
		// `military_id` 2. Without a troop, the general is merely released.
		const { general: generals } = app.role;
		for (const former of this.soldiersMap.values())
			if (former.generalId === generalId) former.generalId = 0;
		if (troop) {
			// Has to read the former commander before the next line overwrites him.
			generals.amendGeneralData(troop.generalId, 0, "military_id");
			troop.generalId = generalId;
		}
		// Comes after the former commander's release, so that appointing the same general again
		// ends with the troop's id and not with 0.
		generals.amendGeneralData(generalId, troop?.id ?? 0, "military_id");
		toast(lang(troop ? "command.tip30" : "command.tip31"));
		events.emit(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT);
		const general = generals.getGeneralById(generalId);
		if (general) announceSoldiers(general);
	}

	private watchTasks(): void {
		const announce = () => events.emit(EventEnum.COMMAND_DISPATCH_INFO_EVENT);
		const taskOf = (id: number) => this.tasks.find((task) => task.id === id);
		this.on(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_BEGIN, () => {
			// A new array rather than an append to the old one; otherwise a second load would
			// double the tasks. Listeners hear of the new list at the end message.
			this.tasks = [];
		});
		this.on(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST, (list) => {
			// Tasks whose `ident` is 0 or less are left out. Several portions may follow one begin
			// message, so they are pushed, not assigned.
			const graded = list.task.filter(({ ident }) => ident > 0);
			this.dispatchSkillReward = list.reward_choose2;
			this.tasks.push(...graded.map((task) => new DispatchTaskInfo(task)));
		});
		this.on(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH_LIST_END, announce);
		this.on(
			P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_DISPATCH,
			({ id, cd_time }) => {
				// The event goes out even if the task is not in the list, so listeners should not
				// count on finding it by the id.
				taskOf(id)?.start(cd_time);
				events.emit(EventEnum.COMMAND_DISPATCH_SUCCESS_EVENT, id);
			},
		);
		this.on(
			P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_CALLBACK_DISPATCH,
			({ id }) => {
				taskOf(id)?.recall();
				announce();
			},
		);
		this.on(P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_WISH, (wish) => {
			// A wish of another type leaves the wished material as it is, yet is still announced.
			if (wish.wishType === Wish.MATERIAL || wish.wishType === Wish.RANDOM)
				this.dispatchSkillReward = wish.itemId;
			announce();
		});
		const end = (isCollected: (task: DispatchTaskInfo) => boolean) => {
			this.tasks = this.tasks.filter((task) => !isCollected(task));
			announce();
		};
		this.on(
			P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH,
			({ id, ...rewards }) => {
				showRewards(rewards);
				end((task) => task.id === id);
			},
		);
		this.on(
			P.S_2_C_GENERAL_EXTRA_MILITARY_MASION_REWARD_DISPATCH_LIST,
			(rewards) => {
				showRewards(rewards);
				// The answer for all tasks at once names none of them, so those with the status
				// `GET` are taken as collected.
				end(({ status }) => status === Status.GET);
			},
		);
	}
}

function showRewards(rewards: { rate: number; items: readonly Materials[] }) {
	for (const { id, num } of rewards.items) {
		const name = app.staticData.material.getMaterialNameById(id);
		// Shows the multiplied number: 30 at a rate of 2 reads x60. This only tells the player;
		// nothing is booked here.
		toast(`${lang("bless.award.congra")} ${name}x${rewards.rate * num}`);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** The task's id. */
		[EventEnum.COMMAND_DISPATCH_SUCCESS_EVENT]: number;
	}
}
