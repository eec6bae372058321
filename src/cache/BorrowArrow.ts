/*
 * Mirrors the server's state of the boat activity: its level, arrows, points, sails and exchanges.
 * Requests for sailing or exchanging are not sent from here, only the one for the full state; the
 * answers are stored first and then passed on as events. Views read the fields and getters after
 * such an event. The outcome of a sail or a return is shown as a toast instead when `emit` gives
 * back a falsy value.
 */
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { Bracket } from "#rules/boatRules";
import type { ActivityReward } from "#utils/Goods";
import { toast } from "#utils/ui";
import { reportText, toastArrows } from "./boatReports";

export type SailRecord = ReceivedRecord<typeof P.S_2_C_BORROW_ARROWS_SAIL>;
export type BackReport = ReceivedRecord<typeof P.S_2_C_BORROW_ARROWS_BACK>;

/** What the activity offers: goods for points, and rewards by rank. */
export interface BoatRules {
	/**
	 * Both lists may be absent, so readers have to allow for `undefined`, also because `rules` can
	 * be an empty object.
	 */
	readonly exchange?: readonly {
		readonly exchangeCount: number;
		/** The price, in points. */
		readonly military: number;
		readonly rewards?: readonly ActivityReward[];
	}[];
	readonly rank?: readonly (Bracket & {
		readonly rewards?: readonly ActivityReward[];
	})[];
}

/** The straw boat that borrows arrows. */
export class BorrowArrow extends Cache {
	level = 1;
	exp = 0;
	arrowNum = 0;
	/** Points for the exchange. */
	intergate = 0;
	/** A divination is in force. */
	calculate = false;
	/** Exchanges made, by the position of their row. */
	readonly exchanged = new Map<number, number>();
	/**
	 * Replaced as a whole by `takeSails`, while a sail changes only `leftSailNum` and leaves the
	 * limit and the price as they were.
	 */
	private sails = { leftSailNum: 0, maxBuySail: 0, buySailCost: 0 };

	constructor() {
		super("BorrowArrow");
		// The sails come last because `takeSails` emits the update; by then the boat and the
		// divination are already stored.
		this.on(P.S_2_C_BORROW_ARROWS_INFOS, (record) => {
			this.takeBoat(record);
			this.calculate = record.calculate !== 0;
			this.takeSails(record);
		});
		this.on(P.S_2_C_BORROW_ARROWS_BUY_TIMES, (record) =>
			this.takeSails(record),
		);
		this.on(P.S_2_C_BORROW_ARROWS_CALCUL, ({ calculate }) => {
			this.calculate = calculate !== 0;
			// A divination that has come into force has its own event; when it is not in force,
			// the general update is emitted instead.
			events.emit(
				this.calculate
					? EventEnum.BORROW_ARROW_ON_CAL
					: EventEnum.BORROW_ARROW_UPDATE,
			);
		});
		this.on(P.S_2_C_BORROW_ARROWS_SAIL, (sail) => {
			// Sailing ends the divination, so the next sail starts without one until the server
			// reports it again.
			this.calculate = false;
			this.arrowNum = sail.arrowNum;
			this.sails.leftSailNum = sail.leftSailNum;
			if (!events.emit(EventEnum.BORROW_ARROW_ON_START_BORROW, sail))
				toastArrows(sail);
			app.role.activity.emitCheckPoint(ACTIVITY_TYPE.CHEATING_BOAT);
		});
		this.on(P.S_2_C_BORROW_ARROWS_BACK, (report) => {
			// Stored before the event, so that a listener finds the new level and points in the
			// cache as well as in the report.
			this.takeBoat(report);
			if (!events.emit(EventEnum.BORROW_ARROW_ON_BACK_BORROW, report))
				toast(reportText(report));
		});
		this.on(P.S_2_C_BORROW_ARROWS_EXCHANGE_INFOS, ({ exchangeInfos }) => {
			// This message brings the full list, so counts from before are dropped; a row that it
			// doesn't name has no entry, which stands for none made.
			this.exchanged.clear();
			for (const { id, count } of exchangeInfos) this.exchanged.set(id, count);
			events.emit(EventEnum.BORROW_ARROW_EXCHANGE_UPDATE);
		});
		this.on(
			P.S_2_C_BORROW_ARROWS_EXCHANGE_AWARD,
			({ id, count, intergate }) => {
				// Here `count` is only what was just exchanged, so it is added: 2 made before and
				// a count of 3 give 5. The points, in contrast, are the new total and replace the
				// old one.
				this.exchanged.set(id, (this.exchanged.get(id) ?? 0) + count);
				this.intergate = intergate;
				events.emit(EventEnum.BORROW_ARROW_EXCHANGE_SUCCESS, { id, count });
			},
		);
	}

	get rules(): BoatRules {
		return (
			app.role.activity.getActivityInfo<BoatRules>(
				ACTIVITY_TYPE.CHEATING_BOAT,
			) ?? {}
		);
	}

	infoReq(): void {
		send(P.C_2_S_BORROW_ARROWS_INFOS, {});
	}

	leftSailNum(): number {
		return this.sails.leftSailNum;
	}

	maxBuySail(): number {
		return this.sails.maxBuySail;
	}

	buySailCostAll(count: number): number {
		return count * this.sails.buySailCost;
	}

	private takeBoat({
		level,
		exp,
		arrowNum,
		intergate,
	}: Pick<BackReport, "level" | "exp" | "arrowNum" | "intergate">): void {
		// Only the four named fields are copied. Passing the whole record to `assign` would also
		// write its other fields onto the cache.
		Object.assign(this, { level, exp, arrowNum, intergate });
	}

	private takeSails(sails: BorrowArrow["sails"]): void {
		// Picks out the three values, since callers pass whole records that may carry more.
		const { leftSailNum, maxBuySail, buySailCost } = sails;
		this.sails = { leftSailNum, maxBuySail, buySailCost };
		events.emit(EventEnum.BORROW_ARROW_UPDATE);
		app.role.activity.emitCheckPoint(ACTIVITY_TYPE.CHEATING_BOAT);
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.BORROW_ARROW_ON_START_BORROW]: SailRecord;
		[EventEnum.BORROW_ARROW_ON_BACK_BORROW]: BackReport;
		[EventEnum.BORROW_ARROW_EXCHANGE_SUCCESS]: { id: number; count: number };
	}
}
