/*
 * Lets the player pay tallies to cut a troop's waiting time. `init` works out the limits and wires
 * the countdown, the quantity box and the confirm button; the listeners from `onLoad` either close
 * the window or run `init` again. `troop` and `held` keep what the last drawing was based on, so
 * that those listeners can tell a change that matters from an unrelated update.
 */
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange, receiveOwn } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import {
	countOf,
	materialInfo,
	materialPrice,
} from "#modules/command/materials";
import { QuantityBox } from "#modules/store/QuantityBox";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { SECONDS_A_TALLY, TALLY } from "#rules/troopRules";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { spend } from "#utils/spend";

/** Spends tallies to shorten a troop's unlock or level-up. */
export class CommandSpeedPopView extends PopView {
	/**
	 * The troop of the last drawing, against which `isShortened` compares the cache.
	 */
	private troop!: CommandSoldierData;
	/** The role's tallies, as the window counts them. */
	private held = 0;

	override init(troop: CommandSoldierData): void {
		this.troop = troop;
		this.held = countOf(TALLY);
		const body = this.node.need("bg/body");
		const quantity = body.part("quantity", QuantityBox);
		const buttons = body.part("buttons", ConfirmRow);
		// Rounded up, so that a started stretch takes a whole tally. If a tally were worth 60
		// seconds, 130 seconds would need 3; with 2 held, `most` is 2. It never falls below 1,
		// even with none held, and then the confirm button isn't ready.
		const needed = Math.ceil(troop.timeLeft / SECONDS_A_TALLY);
		const most = Math.max(1, Math.min(needed, this.held));
		// Unlocking and levelling up have separate requests with the same fields. The choice holds
		// until `init` runs again.
		const id = troop.isUnlocking
			? P.C_2_S_GENERAL_EXTRA_MILITARY_MASION_REWARD_UNLOCK_CD
			: P.C_2_S_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD;
		body
			.part("left/time", Countdown)
			.run(() => troop.timeLeft, { onEnd: () => this.disposeSelf() });
		quantity.show(
			materialInfo({ id: TALLY, num: this.held }),
			(num) => {
				body.part("saved/lbVal", Label).text = DateTimeUtil.downTime(
					num * SECONDS_A_TALLY,
				);
			},
			most,
		);
		buttons.confirm.isReady = this.held > 0;
		buttons.onConfirm(() => {
			// Read once at the confirmation, so that the price and the number sent agree.
			const num = quantity.value;
			spend(() => ({
				price: materialPrice({ id: TALLY, num }),
				target: troop.id,
				run: () => send(id, { soldier_id: troop.id, num }),
			}));
		});
	}

	override onLoad(): void {
		// Both come only when it was done; the list with the new time may follow later.
		for (const done of [
			P.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD,
			P.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD,
		] as const)
			receiveOwn(this, done, () => this.disposeSelf());
		// A troop that is gone or has no time left ends the window. A clearly shorter time redraws
		// it with the troop from the cache; other updates leave the chosen quantity alone.
		listen(this, EventEnum.COMMAND_UPDATE_INFO_UI_EVENT, () => {
			const troop = presentOf(this.troop);
			if (!troop?.timeLeft) this.disposeSelf();
			else if (isShortened(this.troop)) this.init(troop);
		});
		// Changes to other goods are ignored, since `init` would set up the quantity box afresh.
		onGoodsChange(this, () => {
			if (countOf(TALLY) !== this.held) this.init(this.troop);
		});
	}
}

const presentOf = ({ id }: CommandSoldierData) =>
	app.role.command.soldiersMap.get(id);

/**
 * Small shifts don't count as a speed-up. With a tally worth 60 seconds, a drop of 60 passes the
 * limit of 30 and a drop of 5 doesn't.
 */
const isShortened = (troop: CommandSoldierData): boolean =>
	troop.upgradeCD - (presentOf(troop)?.upgradeCD ?? 0) > SECONDS_A_TALLY / 2;

declare module "#core/view/Views" {
	interface Views {
		[V.COMMAND_LEVEL_SPEED_VIEW]: CommandSpeedPopView;
	}
}
