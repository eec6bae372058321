import type { Listen } from "#cache/Cache";
import type { Confidant } from "#cache/Confidant";
import {
	CONFIDANT_PANEL_KEY as Key,
	CONFIDANT_SHOW_TYPE as Show,
	CONFIDANT_TALK_TYPE as Talk,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { clock, type Timer } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import { lovedGain, searchPrice, talkPrice } from "#rules/confidantRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";
import { priceOfSteps, searchesFor } from "#utils/runs";
import { toast, toastGain, warn } from "#utils/ui";
import { ConfidantAutoFindCache } from "./ConfidantAutoFindCache";
import type { ConfidantData } from "./ConfidantData";
import { replyLine, rewardLine, say, showPanel, thanksLine } from "./speakers";

type Info = ReceivedRecord<typeof P.S_2_C_CONFIDANT_INFO>;
type Talked = ReceivedRecord<typeof P.S_2_C_CONFIDANT_TALK>;

/** Milliseconds from an answer to the next step of the automatic search. */
const AUTO_PAUSE = 1000;

/** Where the lord looks for people, whom he finds there, and his talks with them. */
export class Searches {
	/** Where he has searched last, and who is still there. */
	placeId = 0;
	npcIdArr: number[] = [];
	/** Talks done today. */
	talkNum = 0;
	surplusLookforCount = 0;
	/** The wait must be bought off before the next search. */
	needKillCd = false;
	isAutoTalking = false;
	/** The next info record leads from a person back to the search. */
	isComingBack = false;
	readonly autoCache = new ConfidantAutoFindCache();

	private highTalkNum = 0;
	/** In server seconds. */
	private waitEndsAt = 0;
	private nextTalk?: Timer;

	constructor(private readonly cache: Confidant) {}

	/** An answer was lost; the next info record answers nothing, and a run would pay again and again. */
	giveUp(): void {
		this.isComingBack = false;
		this.stopAuto();
	}

	/** Ends the automatic search. */
	stopAuto(): void {
		this.isAutoTalking = false;
		events.emit(EventEnum.CONFIDANT_STOP_AUTO_FIND);
	}

	watch(on: Listen): void {
		on(P.S_2_C_CONFIDANT_NPC_REWARD, ({ npcId, rewardId, reward }) => {
			const person = this.cache.newConfidantData(npcId);
			if (!person) return;
			for (const { type, num } of reward)
				toastGain(goodsText(Goods.getCostInfo(type, num)));
			this.dismiss(npcId);
			this.talkNum++;
			person.talkDesc = rewardLine(npcId, rewardId);
			say(person);
			events.emit(EventEnum.CONFIDANT_UPDATE_TALK_NUM, npcId);
			this.checkNextTalk();
		});
		on(P.S_2_C_CONFIDANT_TALK, (record) => {
			if (record.op === Talk.LEAVE) return;
			const person = this.cache.npcInfoMap.get(record.npcId);
			if (!person) return;
			person.isUpHappylv = record.happlyLevel > person.happyLv;
			person.happyLv = record.happlyLevel;
			if (record.op === Talk.TALK) this.takeTalk(person, record);
			else this.takeGift(person, record);
		});
	}

	takeInfo(info: Info): void {
		this.isComingBack = false;
		this.placeId = info.placeId || 1;
		this.npcIdArr = info.npc.filter((id) => id > 0);
		// The sign bit tells that he may search on while he waits.
		this.needKillCd = info.cdTime >= 0;
		this.waitEndsAt = clock.serverUTCTime + (info.cdTime & 0x7fffffff);
		this.talkNum = info.talkNum;
		this.highTalkNum = info.searchNum;
		this.surplusLookforCount = info.surplusLookforCount;
	}

	/** Seconds that are left of the wait after searches. */
	get searchCdTime(): number {
		return Math.max(0, this.waitEndsAt - clock.serverUTCTime);
	}

	/** Of the next talk, or of one after so many more. */
	getTalkPrice(more = 0): number {
		const discount = app.role.getDiscountById(DISCOUNT_TYPE.CONFIDANT_TALK);
		return talkPrice(this.talkNum + more, discount);
	}

	getHightSearchCost(more = 0): number {
		const { CONFIDANT_HIGH_TALK } = DISCOUNT_TYPE;
		const discount = app.role.getDiscountById(CONFIDANT_HIGH_TALK);
		return searchPrice(this.highTalkNum + more, discount);
	}

	/** Gold that so many talks of the automatic search take at most, with the search for the persons. */
	autoPrice(talks: number): number {
		return (
			priceOfSteps(talks, (done) => this.getTalkPrice(done)) +
			priceOfSteps(searchesFor(talks), (done) => this.getHightSearchCost(done))
		);
	}

	sendSearch(): void {
		this.isComingBack = true;
		this.cache.request.send(P.C_2_S_CONFIDANT_SEARCH, {});
	}

	sendAdvancedSearch(): SentRequest | undefined {
		this.isComingBack = true;
		return this.cache.request.send(P.C_2_S_CONFIDANT_ADVANCED_SEARCH, {});
	}

	sendEndWait(): void {
		const cd_type = CDTimeEnum.LOOKING_SOMEONE;
		this.cache.request.send(P.C_2_S_DELETE_CD_TIME, { cd_type, index: 0 });
	}

	endWait(): void {
		this.waitEndsAt = 0;
	}

	/** The player has turned to somebody: the answer leads him away from her no more. */
	stay(): void {
		this.isComingBack = false;
	}

	/** `ident` is 0 for a talk, or the treasure that she is given. */
	sendConfidantTalk(npcId: number, ident: number, num: number): void {
		this.cache.request.send(P.C_2_S_CONFIDANT_TALK, { npcId, ident, num });
	}

	/** Takes leave of her, and reloads the place. */
	sendLeave(npcId: number): void {
		this.isComingBack = true;
		send(P.C_2_S_CONFIDANT_TALK, { npcId, ident: -1, num: 1 });
		send(P.C_2_S_CONFIDANT_INFO, {});
	}

	sendGetNpcReward(npcId: number): void {
		this.cache.request.send(P.C_2_S_CONFIDANT_NPC_REWARD, { npcId });
	}

	/** One talk of the automatic search. */
	doAutoTalk(data: ConfidantData): void {
		const { id, isBeauty } = data;
		this.dismiss(id);
		if (isBeauty) {
			showPanel({ key: Key.BEAUTY_INFO, params: { data, type: Show.BEAUTY } });
			this.sendConfidantTalk(id, 0, 1);
		} else this.sendGetNpcReward(id);
	}

	/** However many answers come, one step follows them. */
	checkNextTalk(): void {
		this.nextTalk?.cancel();
		if (!this.isAutoTalking) return;
		this.nextTalk = clock.after(AUTO_PAUSE, () => {
			if (this.isAutoTalking && this.cache.isValid)
				events.emit(EventEnum.CONFIDANT_DO_NEXT_AUTO_SEARCH);
		});
	}

	private takeTalk(person: ConfidantData, { ident, add_exp }: Talked): void {
		// The lowest bit marks a lucky talk.
		const gain = add_exp >> 1;
		this.talkNum++;
		if (person.isAtTop) warn(lang("confidant.hint.text12"));
		else
			toast(
				add_exp & 1
					? lang("wifeandson.addlovenumbercrit", gain)
					: lang("wifeandson.addlovenumber", gain),
			);
		const rank = this.cache.getRankVal(person, true);
		person.talkDesc = replyLine(person, ident, rank);
		this.cache.raise(person, gain);
		events.emit(EventEnum.CONFIDANT_UPDATE_TALK_NUM, person.id);
		this.checkNextTalk();
	}

	private takeGift(person: ConfidantData, { op, ident, num }: Talked): void {
		const treasure = app.staticData.famous.getItemById(ident);
		if (!treasure) return;
		const exp = treasure.effectVal * num;
		const isLoved =
			op === Talk.LOVE_FAMOUS && !this.cache.getIsConfidant(person.id);
		person.talkDesc = thanksLine(person, ident);
		this.cache.raise(person, isLoved ? lovedGain(exp) : exp);
	}

	private dismiss(id: number): void {
		this.npcIdArr = this.npcIdArr.filter((other) => other !== id);
	}
}
