/*
 * Presents the troop that blocks a layer and the ways to deal with it: fight, escape or pay for a
 * detour, and after a defeat bribe it, attack again or quit. `drawTroop` fills in once what
 * belongs to the troop, while `draw` runs again after an inspiration or a defeat and switches
 * between the `normal` and `lost` panels by `hasLost`. Paid choices are built as a `PaidAction`
 * that a button offers, and those that end the meeting pass through `leaveBy`.
 */
import { MavoPath } from "#config/MavoPath";
import { PayButton } from "#core/common/PayButton";
import { AncientBattleType } from "#core/enum/AncientCityEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Flash } from "#core/look/Flash";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import {
	attackAgainPrice,
	BRIBE_PRICE,
	INSPIRE_PRICE,
} from "#rules/ancientRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { ask, type PaidAction } from "#utils/spend";
import { openTab, openView, toast } from "#utils/ui";
import { Encounter } from "./Encounter";
import { afterFight, guardPicture, paidStep } from "./steps";

/** The guard's words are the texts after this number, one for each layer. */
const WORDS = 68;
/**
 * Each key is also the name of a button node under `ways`, so an entry added here needs a node to
 * match.
 */
const TABS = {
	btn_generals: MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
	btn_equip: MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE,
	btn_strategy: MOUDLE_TYPE.MODULE_STRATEGY_SIMPLE,
};

/** The troop that blocks a layer. */
export class MeetNpc extends Encounter {
	override onLoad(): void {
		super.onLoad();
		const { msg } = this.state;
		this.onTap("normal/btn_escape", () => this.escape());
		// The window stays open after this request, because the `afterFight` handler below needs
		// it: a victory moves on and closes it, a defeat redraws it with the `lost` panel.
		this.onTap("normal/btn_attack", () => {
			if (!app.role.battle.isReplayDue) msg.once(() => msg.attackNpcReq());
		});
		this.onStep("lost/btn_quit", () => msg.quitReq());
		this.onTap("ways/btn_guide", () => openView(V.ANCIENT_CITY_STRATEGY_VIEW));
		for (const [name, tab] of Object.entries(TABS))
			this.onTap(`ways/${name}`, () => openTab(tab));
		this.offer("btn_inspire", () => this.inspire());
		this.offer("normal/btn_detour", () => this.detour());
		this.offer("lost/btn_bribe", () => this.bribe());
		this.offer("lost/btn_again", () => this.continueAtk());

		listen(this, EventEnum.ON_ANCIENT_INSPIRE, ({ res }) => {
			// Without a positive result there is no new bonus to announce or draw.
			if (!res) return;
			toast(lang("cs.battle.text27"));
			this.node.part("bg/flash", Flash).play();
			this.draw();
		});
		afterFight(this, AncientBattleType.NPC, (isWon) => {
			if (isWon) this.leaveBy(() => msg.moveReq());
			else this.draw();
		});
		this.drawTroop();
		this.draw();
	}

	private offer(path: string, action: () => PaidAction): void {
		this.node.need("bg").part(path, PayButton).offer(action);
	}

	private drawTroop(): void {
		const { troop, layer } = this.state;
		const bg = this.node.need("bg");
		bg.part("title", Label).text = troop?.name ?? "";
		bg.part("attack/title", Label).text = lang("dialog.pvp.text11");
		bg.part("defence/title", Label).text = lang("dialog.pvp.text12");
		bg.part("btn_inspire/text", Label).text = lang("dialog.pvp.text14");
		// Everything below reads the troop; without one, the title is empty and just the fixed
		// headings are filled in.
		if (!troop) return;
		bg.part("head", Sprite).path = guardPicture();
		// The text number is the layer plus 68, so layer 3 speaks text 71.
		bg.part("words", Label).text = lang(
			`dialog.ancientCity.text${layer + WORDS}`,
		);
		bg.part("formation", Sprite).path =
			`${MavoPath.IMAGES_UI}Formation/ui_a_140_${troop.formationId}`;
		// The pattern reads `armys` as pairs of place and kind: `1,5,3,7` gives place 1 with kind
		// 5 and place 3 with kind 7. Places count from 1 and nodes from 0, so these fill nodes 0
		// and 2.
		for (const [, place, kind = ""] of troop.armys.matchAll(/(\d+),([^,]*)/g)) {
			const node = bg.need("formation").nodes[Number(place) - 1];
			// Place 0, or a place beyond the nodes of the formation, finds no node and is passed
			// over.
			if (!node) continue;
			node.active = true;
			node.part("text", Label).text = kind;
		}
	}

	private draw(): void {
		const { inspire, hasLost, layer } = this.state;
		const bg = this.node.need("bg");
		bg.part("attack/value", Label).text = `+${inspire[0]}%`;
		bg.part("defence/value", Label).text = `+${inspire[1]}%`;
		bg.need("normal").active = !hasLost;
		bg.need("lost").active = hasLost;
		// On layer 1 the bribe is hidden, which leaves attacking again or quitting as answers to a
		// defeat.
		bg.need("lost/btn_bribe").active = layer > 1;
	}

	/**
	 * Sends the request and closes the window without waiting for an answer, so it suits only
	 * choices after which this meeting needs no further drawing.
	 */
	private leaveBy(request: () => void): void {
		request();
		this.disposeSelf();
	}

	private escape(): void {
		ask(() => ({
			question: lang("dialog.ancientCity.text48"),
			run: () => this.leaveBy(() => this.state.msg.escape()),
		}));
	}

	/**
	 * Does not use `leaveBy`, since the troop still has to be dealt with; the listener for
	 * `ON_ANCIENT_INSPIRE` redraws the bonuses once the result arrives.
	 */
	private inspire(): PaidAction {
		const gold = StringUtil.goldstr(INSPIRE_PRICE);
		const question = `${lang("ancientCity.inspire")}\n需${gold}`;
		return paidStep(
			INSPIRE_PRICE,
			question,
			ConsumeTipEnum.ANCIENT_CITY_INSPIRE,
			() => this.state.msg.inspireReq(),
		);
	}

	private detour(): PaidAction {
		const { detourCost, msg } = this.state;
		const gold = StringUtil.goldstr(detourCost);
		const question = lang("dialog.ancientCity.text49", gold);
		return paidStep(detourCost, question, ConsumeTipEnum.ANCIENT_CITY_2, () =>
			this.leaveBy(() => msg.detourReq()),
		);
	}

	private bribe(): PaidAction {
		const { troop, msg } = this.state;
		const gold = StringUtil.goldstr(BRIBE_PRICE);
		const question = lang("dialog.ancientCity.text61", gold, troop?.name ?? "");
		return paidStep(BRIBE_PRICE, question, ConsumeTipEnum.ANCIENT_CITY_4, () =>
			this.leaveBy(() => msg.bribeReq()),
		);
	}

	private continueAtk(): PaidAction {
		const { state } = this;
		// Worked out from `challengeNum` each time the action is built, and used for both the
		// question and the payment so that the two agree.
		const price = attackAgainPrice(state.challengeNum);
		const gold = StringUtil.rich(`${price}`, "#ffcc66");
		const question = lang("dialog.ancientCity.text90", gold);
		return paidStep(price, question, ConsumeTipEnum.ANCIENT_CITY_7, () =>
			this.leaveBy(() => state.msg.attackNpcReq()),
		);
	}
}
