/*
 * Runs the wheel from the tap on the button to the toast of the prize. The draw's state and the
 * drawn cells live in the activity cache, and the window redraws on that activity's event. While
 * the hand turns, a field holds the draw: redraws then refresh the texts and the button but leave
 * the board alone, so the result is not given away. The end of the turn clears the field and draws
 * the board.
 */
import {
	cellRewards,
	greatRewards,
	type MatrixDraw,
	SECTORS,
	sectorOf,
	toastDrawn,
} from "#cache/activity/matrixRules";
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsRow } from "#core/common/GoodsRow";
import { MATRIX_STATE } from "#core/enum/ActivityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { onTaps } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { followLevels, listen } from "#core/view/subscriptions";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { Sprite } from "#engine/Sprite";
import { ease, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { timeLeftText } from "#modules/activity/ActivityBanner";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";
import { openView } from "#utils/ui";

const TURN_SECONDS = 5;
/**
 * A full circle divided by the eight sectors; it must change together with SECTORS.
 */
const SECTOR_DEGREES = 45;

/** The wheel of eight sectors: a recharge brings one draw. */
export class EightMatrixUI extends PopView {
	/** The draw whose result the turning wheel still hides. */
	private turning: MatrixDraw | null = null;

	override onLoad(): void {
		onTaps(this.node, {
			btnOpen: () => this.open(),
			btnReward: () => openView(V.EIGHT_MATRIX_REWARD_VIEW),
			btnDesc: () => openView(V.EIGHT_MATRIX_DESC_VIEW),
		});
		listen(this, EventEnum.ACTIVITY_EIGHT_MATRIX, () => this.draw());
		listen(this, EventEnum.ACTIVITY_EIGHT_MATRIX_DRAWN, (draw) =>
			this.turn(draw),
		);
		// A closed window still tells what was won.
		this.atEnd(() => this.turning && toastDrawn(this.turning));
		followLevels(this, () => this.draw());
		// Sent last, when the listeners that react to the answer are in place.
		send(P.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_INFO, {});
	}

	/**
	 * As long as no info has arrived, the role counts as one who has yet to recharge.
	 */
	private get state(): number {
		return (
			app.role.activity.getEightMatrixInfo()?.drawState ??
			MATRIX_STATE.TO_CHARGE
		);
	}

	private open(): void {
		// A draw that is ready is sent at once. Otherwise the state is read again inside the
		// question's callback, since a recharge may arrive while the question stands; null then
		// means that there is nothing left to confirm.
		if (this.state === MATRIX_STATE.TO_GET)
			send(P.C_2_S_ACTIVITY_DAILY_EIGHT_MATRIX_DIAGRAM_DRAW, {});
		else
			ask(() =>
				this.state === MATRIX_STATE.TO_CHARGE
					? {
							question: lang("eightMatrix.text12"),
							run: () => app.role.pay.goToPay(),
						}
					: null,
			);
	}

	private draw(): void {
		const { node, state } = this;
		const isDone = state === MATRIX_STATE.HAS_GET;
		node.part("bg/descLb", Label).text =
			state === MATRIX_STATE.TO_CHARGE
				? lang("eightMatrix.text3")
				: lang("eightMatrix.text4");
		node.part("bg/btnOpen", PushButton).setFields({
			text: isDone ? lang("eightMatrix.text15") : lang("eightMatrix.text1"),
			interactable: !isDone,
		});
		const end = app.role.activity.getActivityDayInfo(
			ACTIVITY_TYPE.EIGHT_MATRIX,
		)?.endTime;
		if (end)
			node.part("bg/leftTimeLb", Countdown).until(end, {
				format: (seconds) =>
					timeLeftText(seconds, lang("lucydial.newseven.text2")),
			});
		if (!this.turning) this.drawBoard();
	}

	private drawBoard(): void {
		const { node } = this;
		const {
			cell = [],
			bigCell = [],
			greatReward = 0,
		} = app.role.activity.getEightMatrixInfo() ?? {};
		const cells = node.need("bg/matrixSpr/cells").nodes;
		for (const [i, place] of cells.entries()) {
			// Nodes count from 0 but cells from 1. A cell without a reward gets no goods item.
			const [reward] = cellRewards(i + 1);
			if (reward) place.ensure(GoodsItem).setData(reward);
			place.ensure(ItemCell).state = cell.includes(i + 1) ? "taken" : "normal";
		}
		for (let sector = 1; sector <= SECTORS.length; sector++) {
			const isBegun = cell.some((drawn) => sectorOf(drawn) === sector);
			// Frame 2 is a completed sector, 1 a sector with a drawn cell, 0 an untouched one.
			// With cell [1] and an empty bigCell, sector 1 gets frame 1.
			const frame = bigCell.includes(sector) ? 2 : Number(isBegun);
			node.part(`bg/matrixSpr/reward${sector}/reward`, Sprite).path =
				`ui/eight_matrix/sector_${frame}`;
		}
		node.part("bg/progress", ProgressBar).show(cell.length, cells.length);
		node.part("bg/great", GoodsRow).show(greatRewards());
		node.need("bg/bigReward").active = greatReward === 1;
	}

	private turn(draw: MatrixDraw): void {
		// Must be set before the event goes out: the redraw it causes disables the button, and
		// without this field it would also show the new cell before the hand has moved.
		this.turning = draw;
		events.emit(EventEnum.ACTIVITY_EIGHT_MATRIX);
		const hand = this.node.need("bg/matrixSpr/effNode");
		// Two full turns, then on to the sector: sector 1 gives -45 * 16 = -720, sector 3 gives
		// -45 * 18 = -810.
		const angle =
			-SECTOR_DEGREES * (2 * SECTORS.length + sectorOf(draw.index) - 1);
		// The target angle is absolute, so starting from 0 gives the same two turns wherever the
		// hand stood.
		hand.angle = 0;
		tween(hand)
			.to(TURN_SECONDS, { angle }, ease.quintOut)
			.call(() => this.reveal(draw))
			.start();
	}

	private reveal(draw: MatrixDraw): void {
		// Cleared first, so that drawBoard's result stays in step with later redraws and closing
		// the window afterwards does not tell of the prize a second time.
		this.turning = null;
		this.drawBoard();
		this.node.part("bg/matrixSpr/glow", EffectNode).play();
		toastDrawn(draw);
	}
}
