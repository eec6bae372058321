/*
 * Builds a tavern guest from the static tables or, for a guest of the kind `BACK`, from the
 * activity's info, and offers points and rewards in one shape whichever the source. The
 * constructor is private, so guests are made through the factory, which picks the table by kind
 * and then lets one of two readers fill the effect list and replace the empty reward function.
 * Points are fixed at that moment, whereas the reward list is built anew at each read. A guest of
 * the kind `GENERAL` passes through neither reader and has no points and no rewards of his own.
 */
import { TAVERN_NPC_TYPE } from "#core/enum/TavernEnum";
import {
	ACTIVITY_TYPE,
	BUILTIN_TASK_TYPE,
	EFFECT_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { GUEST_ACTIVITY } from "#rules/tavernRules";
import type { NPCDialogRow } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { effectName } from "#utils/effectName";
import { Goods } from "#utils/Goods";
import { picturePath } from "#utils/picturePath";
import { keyedEntries } from "#utils/rewardEntries";

const EFFECT_COLORS: Readonly<Record<number, string>> = {
	[EFFECT_TYPE.LEADER]: "#1E90FF",
	[EFFECT_TYPE.ATTACK]: "#00FF00",
	[EFFECT_TYPE.MENTAL]: "#FFFF00",
};

type ActivityGuests = Readonly<Record<number, { readonly reward?: object }>>;

/** Points that a guest gives. */
export class TavernEffectData {
	constructor(
		readonly effectType: number,
		readonly effectValue: number,
	) {}

	get colorHex(): string {
		return EFFECT_COLORS[this.effectType] ?? "#FFFFFF";
	}

	get name(): string {
		return effectName(this.effectType);
	}

	get text(): string {
		return `${this.name}*${this.effectValue}`;
	}
}

/**
 * Ids come from two tables and may coincide, so the kind is part of the key: id 7 of kind 2 gives
 * "7:2".
 */
export const guestKey = (id: number, kind: number) => `${id}:${kind}`;

/** A guest of the tavern. */
export class TavernNpcData {
	talkDesc = "";
	tooltip = "";
	/** Of a special general: the level from which he comes, and how far he is won. */
	levelLimit = 0;
	recruitNum = 0;
	isRecruit = false;
	readonly effectList: TavernEffectData[] = [];
	readonly name: string;
	readonly icon: string;
	/**
	 * A function rather than a list, so that an amount that depends on the role's level is right
	 * when it is read, not when the guest was made.
	 */
	private rewards: () => CostInfoData[] = () => [];

	private constructor(
		readonly npcId: number,
		/** A `TAVERN_NPC_TYPE`. */
		readonly npcType: number,
		{ name, icon }: Pick<NPCDialogRow, "name" | "icon">,
	) {
		this.name = name;
		this.icon = picturePath(icon);
	}

	/** Nothing for a guest without a table row. Without a kind, the row's is taken. */
	static newNpcData(id: number, kind?: number): TavernNpcData | undefined {
		const { general, generalTalkJson, npcDialog } = app.staticData;
		if (kind === TAVERN_NPC_TYPE.GENERAL) {
			const row = general.findItem(id);
			const guest = row && new TavernNpcData(id, kind, row);
			if (guest) guest.talkDesc = generalTalkJson.getRandomTalkStr();
			return guest;
		}
		const row = npcDialog.findItem(id);
		if (!row) return undefined;
		const guest = new TavernNpcData(id, kind ?? row.npcType, row);
		guest.talkDesc = row.Content[0]?.content ?? "";
		guest.tooltip = row.tooltip;
		if (kind === TAVERN_NPC_TYPE.BACK) guest.readActivity();
		else guest.readRow(row);
		return guest;
	}

	get key(): string {
		return guestKey(this.npcId, this.npcType);
	}

	/** What he gives; some of it grows with the role's level. */
	get rewardList(): CostInfoData[] {
		return this.rewards();
	}

	get nameColor(): string {
		return app.staticData.types.getTavernNpcColorStr(this.npcType);
	}

	/** False once the activity that brings him has ended. */
	get mayCome(): boolean {
		// A kind without an entry here is bound to no activity and may come at any time.
		const activity = GUEST_ACTIVITY[this.npcType];
		return !activity || app.role.activity.isActivityOpen(activity);
	}

	private readRow({ Reward, Effect, levelLimit }: NPCDialogRow): void {
		// Asked once, when the guest is made: a guest who is already there keeps his amounts when
		// the doubling begins or ends.
		const isDouble = app.role.activity.isBuiltInExit(
			BUILTIN_TASK_TYPE.DOUBLE_GET,
		);
		this.rewards = () =>
			(Reward ?? []).map(({ costType, value, multiplyLv }) => {
				// Only military goods double: a value of 50 becomes 100, other kinds keep theirs.
				const times = isDouble && costType === Kind.MILITARY ? 2 : 1;
				const perLevel = multiplyLv === 1;
				return Goods.getCostInfo(costType, times * value, 1, 1, perLevel);
			});
		// Only the first group of effects counts; a row without one gives no points.
		for (const { effectType, effectValue } of Effect?.[0]?.Attr ?? [])
			this.effectList.push(new TavernEffectData(effectType, effectValue));
		// Cuts a fraction, and turns what is not a number into 0.
		this.levelLimit = Math.trunc(levelLimit) || 0;
	}

	/** The activity writes points as goods of the kind `GENERAL`. */
	private readActivity(): void {
		const guests = app.role.activity.getActivityInfo<ActivityGuests>(
			ACTIVITY_TYPE.TAVERN,
		);
		// Without info on the activity, or without this guest in it, the entries are empty and he
		// gives nothing.
		const entries = keyedEntries(guests?.[this.npcId]?.reward ?? {}, true);
		for (const { type, id, num } of entries)
			if (type === Kind.GENERAL)
				this.effectList.push(new TavernEffectData(id, num));
		// The points were taken out above and must not show up as goods too. An entry of 20 per
		// level gives 600 at level 30.
		this.rewards = () =>
			entries
				.filter(({ type }) => type !== Kind.GENERAL)
				.map(({ type, id, num, perLevel }) =>
					Goods.getCostInfoNew(type, id, num * (perLevel ? app.role.level : 1)),
				);
	}
}
