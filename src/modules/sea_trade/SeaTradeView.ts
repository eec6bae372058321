/*
 * Shows the role's card and sends its ship to sea by hand. A button's press is checked, perhaps
 * confirmed, and then plays the boat's way out; the request leaves only when the boat has gone.
 * The server's answer, or a request that failed, ends the departure and enters the port again for
 * a fresh record. Meanwhile a flag blocks further presses and keeps redraws away from the moving
 * boat.
 */
import { cargoPrice, tellStart } from "#cache/sea_trade/cargo";
import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { Countdown } from "#core/look/Countdown";
import { PushButton } from "#core/look/PushButton";
import { receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock, type Timer } from "#engine/clock";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { afterAll } from "#network/Requests";
import { DOWNWIND_PRICE } from "#rules/seaTradeRules";
import { lang } from "#static_data/lang";
import { checkPrice } from "#utils/price";
import { type PaidAction, sendConfirmed, spend } from "#utils/spend";
import { portSlots } from "./CargoPanel";
import { OUTWARD, PortBoat } from "./PortBoat";
import { bindAutoSwitch, enterPort, timeOrDash, visitPort } from "./port";

/** The port: loads the role's ship and sends it to sea. */
export class SeaTradeView extends ViewBase {
	/** From the press of a button until the server has answered. */
	private isLeaving = false;
	/** Its next step goes by the clock, since the view stands still while the channel's tab is shown. */
	private departure?: Timer;
	/** Sends the ship that is on its way out of the port. */
	private setSail?: () => void;

	override onLoad(): void {
		const { body } = this;
		const { master, countryId, accName } = app.role;
		body.part("card/head", Avatar).show(master.imgType, master.imgId);
		body.part("card/flag", CountryFlag).country = countryId;
		body.part("card/role", Label).text = accName;
		bindAutoSwitch(body.part("auto/switch", Toggle));
		body.part("btn_go", Button).onClick(() => spend(() => this.voyage(false)));
		body
			.part("btn_gold_go", Button)
			.onClick(() => spend(() => this.voyage(true)));
		receive(this, P.S_2_C_SEA_TRADE_SHIP_INFO, enterPort);
		receive(this, P.S_2_C_SEA_TRADE_START, ({ ret }) => {
			if (app.role.seaTradeInfo.isAutomatic) tellStart(ret);
			this.endDeparture(ret === 0);
		});
		// A view closed during the departure sends the ship at once, so that a confirmed voyage
		// isn't lost with the timer. After sending, the field is empty and nothing goes out twice.
		this.atEnd(() => {
			this.departure?.cancel();
			this.setSail?.();
		});
		visitPort(this, () => this.draw());
		this.draw();
	}

	private get body(): SceneNode {
		return this.node.need("body");
	}

	private get boat(): PortBoat {
		return this.body.part("sea/boat", PortBoat);
	}

	private draw(): void {
		const { body } = this;
		const trade = app.role.seaTradeInfo;
		const isAtSea = trade.voyageLeft > 0;
		// An unknown record counts as no voyages, so the buttons wait for it.
		const voyages = trade.selfInfo?.remainVoyageNums ?? 0;
		const isReady = !isAtSea && !this.isLeaving && voyages > 0;
		body.part("card/item4", Label).text = voyages;
		body.part("card/item3", Countdown).run(() => trade.protectionLeft, {
			format: timeOrDash,
		});
		body.part("card/item2", Countdown).run(() => trade.voyageLeft, {
			format: timeOrDash,
			// Arrival needs no message: the end of the countdown readies the buttons and brings
			// the boat home.
			onEnd: () => this.draw(),
		});
		body.part("btn_go", PushButton).isReady = isReady;
		body.part("btn_gold_go", PushButton).isReady = isReady;
		if (!this.isLeaving) this.drawBoat(isAtSea);
	}

	/**
	 * The going node also remembers the last state. If it is still shown though the voyage is
	 * over, the ship has just returned and sails in; otherwise the boat stays as it is.
	 */
	private drawBoat(isAtSea: boolean): void {
		const going = this.body.need("going");
		if (isAtSea) this.boat.hide();
		else if (going.active) this.boat.comeHome();
		going.active = isAtSea;
	}

	/**
	 * Gives either a refusal to show or the action to pay for. A record that hasn't come yet is no
	 * ground for refusal here.
	 */
	private voyage(isDownWind: boolean): PaidAction | string {
		const { voyageLeft, selfInfo } = app.role.seaTradeInfo;
		if (voyageLeft > 0 || this.isLeaving) return lang("seatrade.enterinerror2");
		if (selfInfo && selfInfo.remainVoyageNums <= 0)
			return lang("seatrade.saliover");
		const offer = {
			price: isDownWind ? DOWNWIND_PRICE : [],
			question: isDownWind ? lang("seatrade.costgold") : undefined,
			target: "a voyage",
		};
		return { ...offer, run: () => this.sail(isDownWind, offer) };
	}

	private sail(isDownWind: boolean, offer: Omit<PaidAction, "run">): void {
		const { role } = app;
		const slots = portSlots();
		const refusal = lang("seatrade.new.resource_not_enough");
		// The offer's price covers only the favourable wind, so the cargo is checked apart, before
		// the boat moves.
		if (!checkPrice(cargoPrice(slots), refusal)) return;
		const run = () => role.seaTradeInfo.sail(slots, isDownWind);
		const setSail = () => {
			// Cleared first, so that closing the view later can't send the voyage again.
			this.setSail = undefined;
			// Another role may have logged in while the boat was moving; the voyage must not go
			// out for it.
			if (role !== app.role) return;
			const sent = Connection.get().requests.during(() =>
				sendConfirmed(() => ({ ...offer, run })),
			);
			afterAll(sent, (outcome) => {
				// An empty list means that nothing was sent at all, which counts as failure. After
				// an answer, the start message's receiver ends the departure instead.
				const hasSailed = sent.length > 0 && outcome === "answered";
				if (this.isValid && !hasSailed) this.endDeparture(false);
			});
		};
		// The view may be gone by the time the player confirms. There is no boat to show then, so
		// the request goes out directly.
		if (!this.isValid) {
			setSail();
			return;
		}
		this.setSail = setSail;
		this.isLeaving = true;
		this.draw();
		this.boat.leave();
		// The same 5 seconds as the boat's own movement, here as 5000 ms.
		this.departure = clock.after(OUTWARD.seconds * 1000, () => {
			// Marks the boat as away, so that a refused voyage lets it sail home again.
			this.body.need("going").active = true;
			setSail();
		});
	}

	private endDeparture(hasSailed: boolean): void {
		this.isLeaving = false;
		this.departure?.cancel();
		// After success the old record still says that no ship is at sea, and drawing from it
		// would bring the boat home. The fresh record draws instead.
		if (!hasSailed) this.draw();
		enterPort();
	}
}
