/*
 * Shows the ships at sea twice, as a list and as pictures on the water, and lets the player rob or
 * speed up one of them. Ship records gather in a map by owner, from which both displays are drawn
 * with a common index. A deed goes out through the shared spending step, and its answer adds a
 * toast and a log line. The role's remaining deeds and times lie in its sea trade record, which
 * entering the port again brings up to date.
 */
import { Countdown } from "#core/look/Countdown";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { fillPlaces } from "#core/view/lookup";
import { receive, tellOutcome } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { ScrollView } from "#engine/ScrollView";
import { app } from "#framework/app";
import { answeredRequest } from "#network/Asked";
import type { ByteBuffer } from "#network/ByteBuffer";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SeaShip } from "#network/protocol/sea_trade";
import { send } from "#network/send";
import { ROBBER, speedUpReward } from "#rules/seaTradeRules";
import { lang } from "#static_data/lang";
import { tellRefusal, WAIT } from "#utils/refusal";
import { namesReport } from "#utils/reportPlace";
import { spend } from "#utils/spend";
import { toast, warn } from "#utils/ui";
import { enterPort, timeOrDash, visitPort } from "./port";
import { partyText, type Robbery, robberyText } from "./robberyText";
import { isOwn, SeaTradeShip, type Ship, ShipItem, shipOf } from "./ships";

/**
 * Must equal what the parser takes for one ship record, since the reading loop counts by it.
 */
const SHIP_BYTES = 65;
/** By `ret`. */
const SPEED_UP_REFUSALS: Readonly<Record<number, string>> = {
	1: "seatrade.addspeedcd",
	2: "seatrade.addspeedover",
	3: "seatrade.trade.beaccerlatelimit",
	4: "seatrade.trade.notinchannel",
};
const ROB_REFUSALS: Readonly<Record<number, string>> = {
	1: "seatrade.rodcd",
	2: "seatrade.protectshow",
	3: "seatrade.norobnumshow",
	4: "seatrade.notinseatrade",
};

/** The ships at sea: the player robs them or speeds them up. */
export class SeaTradeChannelView extends ViewBase {
	/**
	 * Template of a log line. While it is null, nothing is logged.
	 */
	_logPrefab: Element | null = null;

	/** By owner. A ship that has arrived stays listed until the channel is opened again. */
	private readonly ships = new Map<Ship["accId"], Ship>();
	/** All ships have come. */
	private isLoaded = false;

	override onLoad(): void {
		const { body, list } = this;
		list.onRow((row, ship) => row.ensure(ShipItem).show(ship));
		list.onSelect(() => this.draw());
		body.part("btn_pirate", Button).onClick(() => this.rob());
		body.part("btn_speed_up", Button).onClick(() => this.speedUp());
		// Records may come in several packets. Drawing waits for the end message, so the list
		// doesn't grow piece by piece.
		receive(this, P.S_2_C_SEA_TRADE_LOAD_SHIPS, ({ dataLen, pp }) =>
			this.readShips(pp, dataLen),
		);
		receive(this, P.S_2_C_SEA_TRADE_LOAD_SHIPS_END, () => {
			this.isLoaded = true;
			this.draw();
		});
		receive(this, P.S_2_C_SEA_TRADE_SHIP_INFO, ({ ship }) => {
			// Replaces the owner's former ship, or adds one that wasn't listed.
			this.ships.set(ship.accId, shipOf(ship));
			this.draw();
			enterPort();
		});
		// The two outcome handlers tell of refusals only, while the receivers below return on any
		// ret but 0. A refusal thus leaves ships and log as they were.
		tellOutcome(P.S_2_C_SEA_TRADE_ACCELERATE, ({ ret }) => {
			if (ret) tellRefusal(SPEED_UP_REFUSALS[ret]);
		});
		tellOutcome(P.S_2_C_SEA_TRADE_ROB, ({ ret }) => {
			if (ret) tellRefusal(ROB_REFUSALS[ret]);
		});
		receive(this, P.S_2_C_SEA_TRADE_ACCELERATE, ({ ret }) =>
			this.takeSpeedUp(ret),
		);
		receive(this, P.S_2_C_SEA_TRADE_ROB, (robbery) =>
			this.takeRobbery(robbery),
		);
		// Comes after the receivers, so that they are in place for whatever the entry brings.
		visitPort(this, () => this.draw());
		this.draw();
	}

	private get body(): SceneNode {
		return this.node.need("body");
	}

	private get list(): PickList<Ship> {
		return this.body.part("list", PickList<Ship>);
	}

	private get selected(): Ship | undefined {
		return this.list.picked;
	}

	/**
	 * Stops at the stated length or when less than a whole record is left. A length of 130 gives
	 * two ships, but only one if the buffer holds just 100 bytes.
	 */
	private readShips(bytes: ByteBuffer, dataLen: number): void {
		for (
			let read = 0;
			read < dataLen && bytes.remaining >= SHIP_BYTES;
			read += SHIP_BYTES
		) {
			const ship = Connection.get().parsePacket(SeaShip, bytes);
			this.ships.set(ship.accId, shipOf(ship));
		}
	}

	/**
	 * 0 until the role's record has come, which keeps the button from being ready.
	 */
	private get speedUps(): number {
		return app.role.seaTradeInfo.selfInfo?.remainAccelerateNums ?? 0;
	}

	private get robberies(): number {
		return app.role.seaTradeInfo.selfInfo?.remainRobNums ?? 0;
	}

	private draw(): void {
		const { body, list } = this;
		const trade = app.role.seaTradeInfo;
		const ships = [...this.ships.values()];
		// A negative index means that nothing is picked yet; the first ship is taken then.
		list.selectedIndex = Math.max(0, list.selectedIndex);
		list.setData(ships);
		// An empty map says nothing before the end message, so the notice waits for it.
		body.need("empty").active = this.isLoaded && !ships.length;
		fillPlaces(body.need("sea/ships").nodes, ships, (node, ship, i) => {
			node.ensure(SeaTradeShip).show(ship, i === list.selectedIndex);
			node.ensure(Button).onClick(() => this.selectOnSea(i));
		});
		// False without a selection as well as for the role's own ship, so neither deed is offered
		// then.
		const isOther = this.selected !== undefined && !isOwn(this.selected);
		body.part("btn_pirate", PushButton).isReady = isOther && this.robberies > 0;
		body.part("btn_speed_up", PushButton).isReady =
			isOther && this.speedUps > 0;
		body.part("pirate_num", Label).text = this.robberies;
		body.part("speedup_num", Label).text = this.speedUps;
		const options = { format: timeOrDash };
		body
			.part("status/end_time", Countdown)
			.run(() => trade.voyageLeft, options);
		body
			.part("status/protect_time", Countdown)
			.run(() => trade.protectionLeft, options);
	}

	/**
	 * The list alone holds the selection, so a tap on the water is passed on to it and its row is
	 * brought into sight.
	 */
	private selectOnSea(index: number): void {
		this.list.select(index);
		this.list.scrollToItem(index);
	}

	/** The selected ship, if it is another's; otherwise a warning. */
	private otherShip(ownRefusal: string): Ship | undefined {
		const ship = this.selected;
		const isKnown = ship !== undefined || this.isLoaded;
		// The order matters: as long as the role's record or the ships are missing, the player is
		// told to wait. Only after loading does a missing selection count as nothing chosen.
		if (!app.role.seaTradeInfo.selfInfo || !isKnown) warn(WAIT);
		else if (ship && !isOwn(ship)) return ship;
		else warn(lang(ship ? ownRefusal : "seatrade.nochoose"));
		return undefined;
	}

	private rob(): void {
		const ship = this.otherShip("seatrade.noagreerobself");
		if (!ship) return;
		if (this.robberies <= 0) warn(lang("seatrade.robover"));
		else this.ask(P.C_2_S_SEA_TRADE_ROB, ship);
	}

	private speedUp(): void {
		const ship = this.otherShip("seatrade.noagreeaddself");
		if (ship) this.ask(P.C_2_S_SEA_TRADE_ACCELERATE, ship);
	}

	private ask(
		id: typeof P.C_2_S_SEA_TRADE_ROB | typeof P.C_2_S_SEA_TRADE_ACCELERATE,
		ship: Ship,
	): void {
		const { accId } = ship;
		// The target names deed and owner together, so robbing a ship and speeding up the same
		// ship stay two different things.
		spend(() => ({
			target: [id, accId].join(),
			// If the outcome stays unknown, entering the port again fetches the record with the
			// true number of deeds left.
			run: () => send(id, { portId: 0, accId })?.ifInDoubt(enterPort),
		}));
	}

	private takeSpeedUp(ret: number): void {
		if (ret) return;
		// The owner is taken from the request that this answers. Without one, 0 stands in and
		// normally finds no ship.
		const owner = answeredRequest(P.C_2_S_SEA_TRADE_ACCELERATE)?.accId ?? 0;
		const ship = this.ships.get(owner);
		toast(lang("seatrade.addspeedreward") + speedUpReward(app.role.level));
		// A window that has just opened may not know whose it was.
		if (ship)
			this.addLog(
				lang("seatrade.new.log.acc.you") +
					partyText(ship.name) +
					lang("seatrade.new.log.acc.text") +
					lang("seatrade.new.log.acc.suc"),
			);
		this.draw();
	}

	private takeRobbery(robbery: Robbery): void {
		const { ret, robCDTime, reportId } = robbery;
		if (ret) return;
		// As robber the role has hit the ship it asked for; otherwise its own ship was robbed.
		const owner =
			robbery.isRobber === ROBBER
				? answeredRequest(P.C_2_S_SEA_TRADE_ROB)
				: app.role.seaTradeInfo.selfInfo;
		const robbed = this.ships.get(owner?.accId ?? 0);
		// The span becomes a point in time: 300 seconds at clock time 1000 protect the ship until
		// 1300.
		if (robbed) robbed.protectedUntil = clock.serverUTCTime + robCDTime;
		const text = robberyText(robbery);
		toast(text);
		// Without a usable report the line is logged without link and click.
		this.addLog(text, namesReport(reportId) ? reportId : undefined);
		this.draw();
		// The robbery may have changed the role's own numbers and times, so its record is fetched
		// anew.
		enterPort();
	}

	private addLog(text: string, reportId?: string): void {
		if (!this._logPrefab) return;
		const log = this.body.part("log", ScrollView);
		const line = log.content.addChild(instantiate(this._logPrefab));
		const link = `<color=#feffaa>[${lang("seatrade.new.log.report")}]</color>`;
		line.ensure(RichText).text = reportId ? text + link : text;
		// The whole line reacts to a tap, not just the bracketed words.
		if (reportId)
			line.ensure(Button).onClick(() => app.role.battle.showBattle(reportId));
		this.body.need("noLog").active = false;
		// The new line must be measured before scrolling, or the bottom would still be that of the
		// former content.
		log.content.ensure(Layout).updateNow();
		log.scrollToBottom();
	}
}
