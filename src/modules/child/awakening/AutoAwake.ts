import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_AWAKE_EVENT_TYPE } from "#core/enum/ChildEnum";
import { app } from "#framework/app";
import { MathUtil } from "#utils/MathUtil";
import { checkPrice } from "#utils/price";
import { Purse } from "#utils/runs";
import { type AwakeData, type AwakeOffer, goldPrice } from "./AwakeOffer";
import { isWanted, loopPrice } from "./loopPrice";

/** What the player has set for the loop. */
export interface ChildAwakeAutoData {
	/** Awakenings that are still to be taken. */
	num: number;
	/** A `CHILD_AUTO_AWAKE_TYPE`: which events may be taken. */
	readonly effectValue: number;
	readonly isSpeEvent: boolean;
	readonly isSpeSkill: boolean;
	/** The last awakening was asked for while special events are wanted. */
	lastSpeEvent: boolean;
}

/** What the loop can do at the panel. */
interface Table {
	readonly offer: AwakeOffer | undefined;
	take(card: AwakeData): void;
	refresh(): void;
	/** The loop has begun or ended. */
	onTurn(isRunning: boolean): void;
}

/** Takes cards by itself, one for each answer of the server. */
export class AutoAwake {
	private running = false;
	private data?: ChildAwakeAutoData;
	private purse?: Purse;

	constructor(private readonly table: Table) {}

	get isRunning(): boolean {
		return this.running;
	}

	/** The outcome of a special event is shown without its story. */
	get skipsStories(): boolean {
		const { data } = this;
		return !!data && (data.num > 1 || data.lastSpeEvent);
	}

	start(data: ChildAwakeAutoData): void {
		this.data = data;
		this.purse = undefined;
		this.turn(true);
	}

	stop(): void {
		if (this.data) this.data.num = 0;
		this.turn(false);
	}

	/** Takes the next card, or asks for new ones. */
	step(): void {
		const { table, data } = this;
		const { offer } = table;
		if (!this.running || !offer) return;
		const isDone = !data?.num || offer.isComplete;
		if (isDone || !checkPrice(goldPrice(offer.awakeningPrice()))) {
			this.stop();
			return;
		}
		app.role.child.isAutoAwake = true;
		this.purse ??= new Purse(loopPrice(offer, data));
		const skill =
			data.isSpeSkill && offer.extraOf(CHILD_AWAKE_EVENT_TYPE.SKILL);
		if (skill && !this.canPay(offer, skill)) return;
		const special =
			data.isSpeEvent && offer.extraOf(CHILD_AWAKE_EVENT_TYPE.SPECIAL);
		const event = MathUtil.pick(offer.cards.filter(({ row }) => row));
		if (skill && !app.role.child.getOtherHasSkill(offer.skillId))
			this.take(skill, offer, data);
		else if (special) {
			// A discount doesn't lower what the role must have.
			const gold = CommonConfig.CHILD_AWAKE_SPECIAL_COST;
			if (this.canPay(offer, { ...special, gold }))
				this.take(special, offer, data);
		} else if (event && isWanted(event, data)) {
			this.take(event, offer, data);
		} else if (this.purse.pay(goldPrice(offer.refreshPrice()))) table.refresh();
		else this.stop();
	}

	private canPay(offer: AwakeOffer, card: AwakeData): boolean {
		const isEnough = checkPrice(offer.priceOf(card));
		if (!isEnough) this.stop();
		return isEnough;
	}

	private take(
		card: AwakeData,
		offer: AwakeOffer,
		data: ChildAwakeAutoData,
	): void {
		if (!this.purse?.pay(offer.priceOf(card))) {
			this.stop();
			return;
		}
		if (data.num === 1 && data.isSpeEvent) data.lastSpeEvent = true;
		data.num--;
		this.table.take(card);
	}

	private turn(isRunning: boolean): void {
		this.running = isRunning;
		if (!isRunning) app.role.child.isAutoAwake = false;
		this.table.onTurn(isRunning);
	}
}
