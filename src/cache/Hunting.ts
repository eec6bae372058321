/*
 * Mirrors the server's hunting state: attempts left, the appointed hunter, the animals and the
 * running tallies. The count message overwrites the tallies with totals, while each finished hunt
 * adds its gains to them; every handler stores first and then emits its event.
 */
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Hunt = ReceivedRecord<typeof P.S_2_C_HUNTING_START>;

/** The role's hunts of the day. */
export class Hunting extends Cache {
	leftTimes = 0;
	/** Tallies of silver, merit and military orders. */
	moneyVal = 0;
	achieveVal = 0;
	orderVal = 0;
	/** The hunter; 0 when none is appointed. */
	curGeneralId = 0;
	arrowVal = 0;
	/** The animals of the latest hunt, in the order in which they appear. */
	animals: Hunt["animals"] = [];

	constructor() {
		super("Hunting");
		this.on(P.S_2_C_HUNTING_COUNT_INFO, (record) => {
			// Must be compared before curGeneralId is overwritten below, or it would come out
			// false every time.
			const need_change = record.generalId !== this.curGeneralId;
			this.leftTimes = record.leftTimes;
			this.curGeneralId = record.generalId;
			this.moneyVal = record.silverCoin;
			this.achieveVal = record.geste;
			this.orderVal = record.order;
			events.emit(EventEnum.HUNTING_COUNT_INFO, { need_change });
		});
		this.on(P.S_2_C_HUNTING_START, ({ leftTimes, animals }) => {
			this.leftTimes = leftTimes;
			this.animals = animals;
			events.emit(EventEnum.HUNTING_START_GAME);
		});
		this.on(P.S_2_C_HUNTING_FINISH, (gains) => {
			// These are gains of one hunt, not totals: with 100 silver tallied, a hunt worth 30
			// leaves 130.
			this.moneyVal += gains.silverCoin;
			this.achieveVal += gains.geste;
			this.orderVal += gains.order;
			events.emit(EventEnum.HUNTING_UPDATE_BENEFIT, gains);
		});
		this.on(P.S_2_C_HUNTING_SELECT_HUNTER, ({ generalId }) => {
			this.curGeneralId = generalId;
			events.emit(EventEnum.HUNTING_CHANGE_GENERAL);
		});
	}

	/**
	 * Resets only the local tallies and emits no event; the next count message sets them again.
	 */
	clearTallies(): void {
		this.moneyVal = 0;
		this.achieveVal = 0;
		this.orderVal = 0;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.HUNTING_COUNT_INFO]: { need_change: boolean };
		[EventEnum.HUNTING_UPDATE_BENEFIT]: ReceivedRecord<
			typeof P.S_2_C_HUNTING_FINISH
		>;
	}
}
