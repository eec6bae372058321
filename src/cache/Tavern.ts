/*
 * Keeps the tavern's guests, counters and point pools in step with the server's messages, and
 * tells the screen of changes by events. Guest lists replace the stored ones, and a successful
 * talk takes its guest off the list. During an automatic run, a new guest list or a counted talk
 * sets a timer whose event asks the screen for the next step, until the count runs out, a talk
 * fails or no general has room. Points given by hand are booked before the server answers, so each
 * such request is queued and matched with its answer, oldest first, to allow a rollback.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { RolePower } from "#cache/role/RolePower";
import {
	guestKey,
	type TavernEffectData,
	TavernNpcData,
} from "#cache/tavern/TavernNpcData";
import { TavernSettings } from "#cache/tavern/TavernSettings";
import { EventEnum } from "#core/enum/EventEnum";
import { TAVERN_NPC_TYPE } from "#core/enum/TavernEnum";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SingleRequest } from "#core/view/SingleRequest";
import { clock, type Timer } from "#engine/clock";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Asked } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	isPointKind,
	isSpecialGeneral,
	POINT_FIELDS,
	type PointKind,
	pointCap,
} from "#rules/tavernRules";
import { lang } from "#static_data/lang";
import { tellRefusal } from "#utils/refusal";
import { isOpen, openView, toast, warn } from "#utils/ui";

type Info = ReceivedRecord<typeof P.S_2_C_TAVERN_LOAD_TAVERN_INFO>;
type Talk = ReceivedRecord<typeof P.S_2_C_TAVERN_TALK_WITH_NPC>;

const SUCCESS = 1;
/** Milliseconds for which a run shows a talk, and waits before its next step. */
const TALK_SHOWN = 600;
/**
 * Longer than `TALK_SHOWN`, so a run's talk is hidden again before the next step begins.
 */
const STEP_PAUSE = 800;

/**
 * Names the field that holds each kind's pool, so that `this[POOLS[kind]]` can both read and
 * change it; `as const` keeps the names literal for the type checker.
 */
const POOLS = {
	[EFFECT_TYPE.LEADER]: "leaderAttr",
	[EFFECT_TYPE.ATTACK]: "attackAttr",
	[EFFECT_TYPE.MENTAL]: "mentalityAttr",
	[EFFECT_TYPE.MILITARY_STRENGTH]: "soliderAttr",
} as const;

/** Points on their way from the pool to a general. */
interface Allotment {
	readonly generalId: number;
	readonly kind: PointKind;
	readonly points: number;
	/** The server has told its own amounts since, so these no longer count the points. */
	isPoolTold?: boolean;
	isGeneralTold?: boolean;
}

/** The tavern, its guests and its points. It paces automatic talks; the screen takes their steps. */
export class Tavern extends TavernSettings {
	immortalVal = 0;
	cityId = 0;
	/** What has been used of the day's talks, searches and drinks. */
	talkCount = 0;
	searchCount = 0;
	drinkCount = 0;
	/** Points that wait for a general. */
	leaderAttr = 0;
	attackAttr = 0;
	mentalityAttr = 0;
	soliderAttr = 0;
	/** The guests on offer, by their `key`. */
	readonly npcInfoMap = new Map<string, TavernNpcData>();
	/** By guest id. */
	readonly speGeneralInfoMap = new Map<number, TavernNpcData>();

	/** The next talk with a special general is shown in the talk panel. */
	private isExtraState = false;
	/**
	 * `enter` and `refresh` send the same request; `load` opens the view only when this one
	 * reports its answer.
	 */
	private readonly entrance = new SingleRequest(this);
	/** Points that the server has not confirmed yet, the oldest first. */
	private readonly allotments = new Asked<Allotment>();
	/** What a run gives to generals, in words. */
	private readonly gifts = new Asked<string>();
	/**
	 * At most one step is pending, since `scheduleStep` cancels the one before.
	 */
	private nextStep?: Timer;

	constructor() {
		super("Tavern");
		this.atEnd(() => this.nextStep?.cancel());
		this.on(P.S_2_C_TAVERN_LOAD_TAVERN_INFO, (info) => this.load(info));
		this.on(P.S_2_C_TAVERN_LOOK_FOR_OTHER_CITY, (answer) => {
			this.cityId = answer.cityId;
			this.welcome(answer);
		});
		this.on(P.S_2_C_TAVERN_INVITE_FOR_DRINK, (answer) => this.welcome(answer));
		this.on(P.S_2_C_TAVERN_REQUEST_IMMORTAL, (answer) => this.welcome(answer));
		this.on(P.S_2_C_TAVERN_TALK_WITH_NPC, (talk) => this.takeTalk(talk));
		this.on(P.S_2_C_TAVERN_FREE_EXPIRE_TIME, ({ search, drink }) => {
			this.searchCount = search;
			this.drinkCount = drink;
			events.emit(EventEnum.TAVERN_UPDATE_FREE);
		});
		this.on(P.S_2_C_GENERAL_EXTRA_TAVERN_GENERAL_STATE, ({ res }) => {
			this.isExtraState = res !== 0;
		});
		this.watchPoints();
	}

	/** The answer opens the tavern. */
	enter(): void {
		this.entrance.run(() => send(P.C_2_S_TAVERN_LOAD_TAVERN_INFO, {}));
	}

	/** Asks who is there now. */
	refresh(): void {
		// Sent outside `entrance`, so a refresh by itself does not open the view.
		send(P.C_2_S_TAVERN_LOAD_TAVERN_INFO, {});
	}

	get hasPoints(): boolean {
		return Object.values(POOLS).some((pool) => this[pool] !== 0);
	}

	poolOf(kind: PointKind): number {
		return this[POOLS[kind]];
	}

	/** The points that both the pool and the general's cap leave. */
	roomFor(general: GeneralData, kind: PointKind): number {
		// With a cap of 100, a general at 95 and 20 points in the pool, this gives min(5, 20) = 5.
		// A general above his cap gets 0, not a negative number.
		const cap = pointCap(kind, general.reincarnation_times);
		const free = cap - general[POINT_FIELDS[kind]];
		return Math.max(0, Math.min(free, this.poolOf(kind)));
	}

	/** Moves points from the pool to a general at once, and back if the server refuses. */
	allot(general: GeneralData, attriType: PointKind, addNum: number): void {
		// Nothing is clamped here, so `addNum` has to lie within what `roomFor` gives.
		const generalId = general.id;
		this[POOLS[attriType]] -= addNum;
		general[POINT_FIELDS[attriType]] += addNum;
		// Queued together with its request, because the answer takes the oldest entry to know what
		// to undo.
		this.allotments.add(
			{ generalId, kind: attriType, points: addNum },
			send(
				P.C_2_S_TAVERN_ATTRI_ADD,
				{ generalId, attriType, addNum },
				{ countsTaps: true },
			),
		);
		events.emit(EventEnum.TAVERN_UPDATE_ATTR_PANEL);
	}

	private takeBack(refused: Allotment): void {
		const { generalId, kind, points, isPoolTold, isGeneralTold } = refused;
		const general = app.role.general.getGeneralById(generalId);
		// A pool of 20 shows 15 after giving 5, and a refusal brings back 20. Had the server sent
		// its own 20 meanwhile, adding 5 would make 25, hence the check. The general's side
		// follows the same rule separately.
		if (!isPoolTold) this[POOLS[kind]] += points;
		if (general && !isGeneralTold) general[POINT_FIELDS[kind]] -= points;
	}

	private watchPoints(): void {
		this.on(P.S_2_C_GENERAL_SOUL_TAVERN_ATTRI, (pool) => {
			this.leaderAttr = pool.leader;
			this.attackAttr = pool.attack;
			this.mentalityAttr = pool.mentality;
			this.soliderAttr = pool.soldierNum;
			// The amounts above are totals that overwrite the local bookings, so a later refusal
			// of a pending allotment must leave the pool alone.
			for (const allotment of this.allotments.all) allotment.isPoolTold = true;
			events.emit(EventEnum.TAVERN_UPDATE_ATTR_PANEL);
		});
		this.on(P.S_2_C_GENERALINFOS, ({ data }) => {
			for (const allotment of this.allotments.all)
				if (allotment.generalId === data.id) allotment.isGeneralTold = true;
		});
		this.on(P.S_2_C_TAVERN_ALLOCATE_POINTS, (answer) => {
			const { generalId, addType, totalPoints } = answer;
			this.talkCount = answer.talkCounts;
			// Taken before the refusal check, so that a refused gift leaves the queue too and
			// later answers keep their own words.
			const gift = this.gifts.take();
			const general = allottedTo(generalId, addType, totalPoints);
			if (!general) return;
			if (gift) toast(gift);
			// The answer carries the new total, so it is assigned. Points given through `allot`
			// are already on the general and need no such step.
			if (isPointKind(addType)) general[POINT_FIELDS[addType]] = totalPoints;
			events.emit(EventEnum.TAVERN_GENERAL_ADD_ATTR, { generalId });
		});
		this.on(P.S_2_C_TAVERN_ATTRI_ADD, ({ generalId, attriType, addNum }) => {
			const asked = this.allotments.take();
			if (allottedTo(generalId, attriType, addNum)) {
				events.emit(EventEnum.TAVERN_ATTRI_ADD);
				return;
			}
			if (asked) this.takeBack(asked);
			events.emit(EventEnum.TAVERN_UPDATE_ATTR_PANEL);
		});
	}

	private load(info: Info): void {
		this.talkCount = info.talkCounts;
		this.cityId = info.cityId;
		// Comes before `takeGuests`, whose event tells listeners to read the lists; by then both
		// are filled.
		this.takeSpecialGenerals(info.immNpcs);
		this.takeGuests(info);
		if (this.entrance.isAnswered && !isOpen(V.TAVERN_VIEW))
			openView(V.TAVERN_VIEW);
	}

	private takeSpecialGenerals(known: Info["immNpcs"]): void {
		const others = app.staticData.npcDialog
			.getSpeGetGenerals()
			.map(({ ident }) => ({ npcId: ident, recruitCount: 0, isRecruited: 0 }));
		this.speGeneralInfoMap.clear();
		// The server's entries come first and the first entry for an id wins, so the blank default
		// with a count of 0 serves only generals whom the server did not list.
		for (const { npcId, recruitCount, isRecruited } of [...known, ...others]) {
			const guest = TavernNpcData.newNpcData(npcId);
			if (!guest || this.speGeneralInfoMap.has(npcId)) continue;
			guest.recruitNum = recruitCount;
			guest.isRecruit = isRecruited !== 0;
			this.speGeneralInfoMap.set(npcId, guest);
		}
	}

	private takeGuests(list: Pick<Info, "immortal" | "npcInfos">): void {
		this.immortalVal = list.immortal;
		this.npcInfoMap.clear();
		for (const { npcId, npcType } of list.npcInfos) {
			const guest = TavernNpcData.newNpcData(npcId, npcType);
			if (guest?.mayCome) this.npcInfoMap.set(guest.key, guest);
		}
		events.emit(EventEnum.TAVERN_LOAD_INFO);
	}

	private welcome(list: Pick<Info, "immortal" | "npcInfos">): void {
		this.takeGuests(list);
		// A new guest list carries a run on; outside a run this does nothing.
		this.scheduleStep();
	}

	private takeTalk({ talkCounts, res, npcId, npcType }: Talk): void {
		this.talkCount = talkCounts;
		if (res === SUCCESS) {
			const guest = this.npcInfoMap.get(guestKey(npcId, npcType));
			// Comes before `countTalk`, which may end the run on its last talk; `seeOff` would
			// then no longer hand out that guest's points. `isAuto` is read afresh below because
			// handing out may itself end the run.
			if (guest) this.seeOff(guest);
			if (this.isAuto) this.countTalk();
		} else {
			if (this.isAuto) this.endRun(lang("dialog.tavern.text33"));
			warn(lang("tavern.hint.text7"));
		}
		events.emit(EventEnum.TAVERN_LOAD_INFO);
	}

	private seeOff(guest: TavernNpcData): void {
		const { npcType } = guest;
		const isSpecial = isSpecialGeneral(npcType);
		this.npcInfoMap.delete(guest.key);
		// A special general's talk is shown only if the extra state was announced. That state
		// serves one talk: it also picks the toast and is then reset.
		if (!isSpecial || this.isExtraState) showTalk(guest);
		if (isSpecial) {
			toast(
				lang(this.isExtraState ? "tavern.hint.text5" : "tavern.hint.text6"),
			);
			this.isExtraState = false;
			this.refresh();
		}
		if (!this.isAuto) return;
		clock.after(TALK_SHOWN, () => showTalk(null));
		if (npcType === TAVERN_NPC_TYPE.GOD || npcType === TAVERN_NPC_TYPE.BACK)
			this.handOut(guest);
	}

	/** Gives the guest's points to the first listed general who has room for them. */
	private handOut(guest: TavernNpcData): void {
		const { npcId, npcType, rewardList, effectList } = guest;
		const [effect] = effectList;
		if (!this.autoGeneralList.length) return;
		// A guest with rewards is sent another talk request; points go to a general only when the
		// reward list is empty and there is an effect.
		if (rewardList.length)
			send(P.C_2_S_TAVERN_TALK_WITH_NPC, { id: npcId, npcType });
		if (rewardList.length || !effect) return;
		// Keeps the player's order and passes over ids for which no general is found.
		const general = this.autoGeneralList
			.flatMap((id) => app.role.general.getGeneralById(id) ?? [])
			.find((one) => fits(one, effect));
		if (!general) {
			this.endRun(lang("dialog.tavern.text35", effect.name));
			return;
		}
		const { id: generalId, name } = general;
		// The words wait for the server's answer, so that the toast appears only if the points
		// were granted. The general's name is escaped to keep characters in it from being read as
		// markup.
		this.gifts.add(
			lang("dialog.tavern.text25", escapeMarkup(name), guest.name, effect.text),
			send(P.C_2_S_TAVERN_ALLOCATE_POINTS, { generalId, npcId, npcType }),
		);
	}

	private countTalk(): void {
		// A count of 3 becomes 2 and schedules a step; 1 becomes 0 and ends the run.
		this.autoCount = Math.max(0, this.autoCount - 1);
		if (this.autoCount) this.scheduleStep();
		else this.endRun(lang("dialog.tavern.text33"));
	}

	private endRun(reason: string): void {
		this.isAuto = false;
		toast(reason);
	}

	private scheduleStep(): void {
		if (!this.isAuto) return;
		// Restarts the pause: guest lists arriving at 0 and 300 ms lead to a single step at 1100
		// ms, not two.
		this.nextStep?.cancel();
		this.nextStep = clock.after(STEP_PAUSE, () =>
			events.emit(EventEnum.TAVERN_DO_AUTO_LOGIC),
		);
	}
}

/**
 * Passing null hides the talk.
 */
const showTalk = (data: TavernNpcData | null) =>
	events.emit(EventEnum.TAVERN_SHOW_TALK, { data, isShow: data !== null });

/** A run stops short of a general's cap. */
function fits(general: GeneralData, effect: TavernEffectData): boolean {
	const { effectType: kind, effectValue } = effect;
	// With a cap of 100 and an effect of 5, a general at 94 fits (99) but one at 95 does not
	// (100). Effects that are not points fit everyone, so the first general found gets them.
	return (
		!isPointKind(kind) ||
		general[POINT_FIELDS[kind]] + effectValue <
			pointCap(kind, general.reincarnation_times)
	);
}

/** Tells the player how an allotment went, and returns the general who has got points. */
function allottedTo(id: number, type: number, points: number) {
	// A type or amount of 0 or less is how both kinds of answer show a refusal. Undefined can also
	// mean that the general is not found, even though the success toast was shown.
	if (type <= 0 || points <= 0) {
		tellRefusal();
		return undefined;
	}
	toast(lang("dialog.recruit.addSuccess"));
	RolePower.instance.computeTotalPower();
	return app.role.general.getGeneralById(id);
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.TAVERN_SHOW_TALK]: {
			readonly data: TavernNpcData | null;
			readonly isShow: boolean;
		};
		/**
		 * Emitted after the general's new total is stored, so listeners can look it up by this id.
		 */
		[EventEnum.TAVERN_GENERAL_ADD_ATTR]: { readonly generalId: number };
	}
}
