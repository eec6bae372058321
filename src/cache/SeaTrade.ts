import type { AssistantData } from "#cache/assistant/AssistantData";
import { Cache } from "#cache/Cache";
import {
	cargoPrice,
	type Slot,
	startVoyage,
	storedSlots,
	tellStart,
} from "#cache/sea_trade/cargo";
import { EventEnum } from "#core/enum/EventEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import { DOWNWIND_PRICE, ROBBER, SEA_TRADE_LEVEL } from "#rules/seaTradeRules";
import { lang } from "#static_data/lang";
import { canPay, checkPrice } from "#utils/price";

/** With more voyages left than this, none starts by itself. */
const MOST_VOYAGES = 8;

/** The role's trade by sea. */
export class SeaTrade extends Cache {
	selfInfo?: ReceivedRecord<typeof P.S_2_C_SEA_TRADE_LOAD_SELF_INFO> & {
		/** The server time at which the record came. */
		readonly seaTradeTimeStamp: number;
	};
	/** The last voyage was started by itself: only the port tells what became of it. */
	isAutomatic = false;

	/** The automatic voyage is tried once for each server entry. */
	private mayStart = true;

	constructor() {
		super("SeaTrade");
		this.on(P.S_2_C_SEA_TRADE_LOAD_SELF_INFO, (record) => {
			this.selfInfo = { ...record, seaTradeTimeStamp: clock.serverUTCTime };
			events.emit(EventEnum.FIND_UI_UPDATE);
		});
		this.on(P.S_2_C_SEA_TRADE_START, ({ ret }) => {
			// The player may have left the port while his ship set sail.
			if (!this.isAutomatic) tellStart(ret);
			if (ret !== 0) return;
			send(P.C_2_S_LOAD_REWARD_RESOURCE_INFO, {});
			send(P.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: 0 });
		});
		this.on(P.S_2_C_SEA_TRADE_ACCELERATE, ({ ret }) => {
			const { selfInfo } = this;
			if (ret === 0 && selfInfo?.remainAccelerateNums)
				selfInfo.remainAccelerateNums--;
		});
		this.on(P.S_2_C_SEA_TRADE_ROB, ({ ret, isRobber }) => {
			if (ret === 0 && isRobber === ROBBER && this.selfInfo)
				this.selfInfo.remainRobNums--;
		});
	}

	/** Seconds until the role's ship is back; 0 while it is in port. */
	get voyageLeft(): number {
		return this.leftOf(this.selfInfo?.remainTime);
	}

	get protectionLeft(): number {
		return this.leftOf(this.selfInfo?.cdTime);
	}

	/** Asks for a voyage. Returns nothing, with a warning, when nothing is loaded. */
	sail(
		slots: readonly Slot[],
		isDownWind: boolean,
		isAutomatic = false,
	): SentRequest | undefined {
		this.isAutomatic = isAutomatic;
		return startVoyage(slots, isDownWind);
	}

	/** One try of the automatic voyage; the assistant calls it again and again. */
	autoSeaTrade(setting: AssistantData): void {
		const voyages = this.selfInfo?.remainVoyageNums ?? 0;
		const isOn = setting.isOpen && app.role.level >= SEA_TRADE_LEVEL;
		if (!isOn || !this.mayStart || this.voyageLeft > 0) return;
		if (voyages < 1 || voyages > MOST_VOYAGES) return;
		this.mayStart = false;
		const isDownWind = Number(setting.get("s0")) === 1;
		if (isDownWind && !canPay(DOWNWIND_PRICE)) return;
		const slots = storedSlots(setting) ?? [];
		const refusal = lang("autoseatrade.new.resource_not_enough");
		const short = cargoPrice(slots).filter(
			(part) => !checkPrice(part, refusal),
		);
		if (!short.length) this.sail(slots, isDownWind, true);
	}

	/** A heartbeat may set the clock back: what is over stays so. */
	private leftOf(seconds = 0): number {
		if (seconds <= 0) return 0;
		const stamp = this.selfInfo?.seaTradeTimeStamp ?? 0;
		return Math.max(0, stamp + seconds - clock.serverUTCTime);
	}
}
