/*
 * Draws the field before a fight, with the player's own grid on the left and the enemy's on the
 * right, and starts the attack from there. `init` only keeps what the opening view hands over, and
 * `onLoad` draws from it, so `init` has to run first. After that, taps and two events drive the
 * view: one event redraws the power, the other brings the confidants that the server has placed.
 * An attack passes through `AttackLogic`, `strike` and `fightOnce` before `sendAttack`, while a
 * team foe leads to the team view instead.
 */
import { MavoPath } from "#config/MavoPath";
import { MavoConfig } from "#core/config/MavoConfig";
import { AttackLogicEnum, CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { sideSpread } from "#modules/battle/Troops";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { isTeamFoe } from "#rules/campaignRules";
import type { MapObject, Troop } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import { sceneryOf, USUAL_BACKGROUND } from "#utils/BattleUtil";
import { tellOfDelay } from "#utils/refusal";
import { openView, toast, warn } from "#utils/ui";
import { AttackLogic } from "./AttackLogic";
import { sendAttack, strike, wantsReplay } from "./attacks";
import { BeautyInfoItem } from "./BeautyInfoItem";
import { CopyFormationList } from "./CopyFormationList";
import { CopyGeneralList } from "./CopyGeneralList";
import { FormationCell } from "./FormationCell";
import { FormationEnemyInfo } from "./FormationEnemyInfo";
import type { CampaignRecord, NpcInfo } from "./foes";
import { OwnGrid } from "./OwnGrid";
import { showBackground } from "./pictures";

const CONFIDANT_LEVEL = 140;
/** Milliseconds between two requests for confidants. */
const CONFIDANT_PAUSE = 3000;

/** The field before a fight: the player arranges his armies against the enemy's, and attacks. */
export class PreFightFormationView extends ViewBase {
	/** It lies over the pre-fight view that opens it. */
	override viewType: ViewEnum = ViewEnum.POP;

	private campaign!: CampaignRecord;
	private npc!: MapObject;
	private troop!: Troop;
	/**
	 * May be undefined if the opening view had no answer from the server yet; here it is only
	 * passed on to the team view.
	 */
	private info?: NpcInfo;
	/** When the player last had confidants placed. */
	private askedAt = Number.NEGATIVE_INFINITY;
	/** What came of it; nothing before the server has answered. */
	private hasPlaced: boolean | undefined;

	override init(
		campaign: CampaignRecord,
		npc: MapObject,
		troop: Troop,
		info?: NpcInfo,
	): void {
		this.campaign = campaign;
		this.npc = npc;
		this.troop = troop;
		this.info = info;
	}

	override centerView(): void {
		super.centerView();
		// Both halves move away from the middle by the same amount: a spread of 40 puts them at x
		// -40 and 40.
		const spread = sideSpread();
		fixSafeArea(this.node.need("body"));
		this.node.need("body/left_node").x = -spread;
		this.node.need("body/right_node").x = spread;
	}

	override onLoad(): void {
		const { node, troop } = this;
		// `||` lets an empty string fall back to the usual background too, not only a missing
		// value.
		const scenery = sceneryOf(troop.battleBg) || USUAL_BACKGROUND;
		void showBackground(node.part("bg", Sprite), MavoPath.BATTLE_BG + scenery);
		this.drawEnemy();
		partOf(node, "general_list_ui", CopyGeneralList).offer(({ id }) =>
			this.grid.dragOf(() => id),
		);
		partOf(
			node,
			"formation_list_ui",
			CopyFormationList,
		).changeFormationCallback = (id) =>
			toast(app.staticData.types.getFormationById(id)?.desc);
		const { level, supremacy } = app.role;
		// Two separate gates: the level decides whether the button is seen, the supremacy whether
		// it looks ready. At level 139 it is hidden; at 140 it shows, but a tap does nothing until
		// the function is open.
		showNodes(node, { beauty_btn: level >= CONFIDANT_LEVEL });
		partOf(node, "beauty_btn", PushButton).isReady = !supremacy.missingLevel(
			SUPREMACY_FUNTION_TYPE.CONFIDANT,
		);
		onTaps(node, {
			return_btn: () => this.disposeSelf(),
			fight_btn: () => this.fight(),
			beauty_btn: () => this.askForConfidants(),
		});
		listen(this, EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE, ({ data }) =>
			this.showConfidants(data.battle),
		);
		listen(this, EventEnum.GENERAL_POWER_UPGRADE, () => this.drawPower());
		// The listener above only covers later changes, so the first value has to be drawn here.
		this.drawPower();
	}

	private get grid(): OwnGrid {
		return this.node.part("body/left_node", OwnGrid);
	}

	private drawPower(): void {
		partOf(this.node, "power_label", Label).text = app.role.fightForce;
	}

	private drawEnemy(): void {
		const { node, campaign, npc, troop } = this;
		const row = app.staticData.formation.getItemById(troop.formationId);
		partOf(node, "enemy_name", Label).text = npc.name;
		for (const cell of node.need("body/right_node").all(FormationCell)) {
			// Without a formation row, or an entry for this cell, `from` is 0. Such a cell gets no
			// army, even if the troop has a unit with that index.
			const from = row?.new_location[cell.locationId] ?? 0;
			const unit = troop.Army.find(({ index }) => index === cell.locationId);
			cell.open(from, Number.POSITIVE_INFINITY);
			if (from && unit)
				cell.army.updateEnemySoliers(unit.generalId, unit.soldierId);
		}
		partOf(node, "enemy_info", FormationEnemyInfo).show(campaign, troop);
	}

	private askForConfidants(): void {
		const { supremacy, formation } = app.role;
		if (!supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.CONFIDANT)) return;
		// `askedAt` starts at minus infinity, so the first tap always gets through. After a
		// request, a tap 2000 ms later only repeats what is known, and one at 3000 ms sends again.
		if (clock.now - this.askedAt < CONFIDANT_PAUSE) {
			this.tellOfConfidants();
			return;
		}
		this.askedAt = clock.now;
		// Forgets the previous outcome, or a tap during the pause would report it as the result of
		// this request.
		this.hasPlaced = undefined;
		send(P.C_2_S_AUTO_BOSOM_FRIEND_BATTLE, {
			formation_id: formation.defaultID,
		});
	}

	private showConfidants(places: readonly { index: number; id: number }[]) {
		for (const { index, id } of places)
			this.grid.node.find(`l_${index}/beauty`)?.get(BeautyInfoItem)?.show(id);
		// An id of 0 does not count as a placed confidant: ids 0 and 12 give true, while 0 and 0,
		// or an empty list, give false and lead to the warning.
		this.hasPlaced = places.some(({ id }) => id > 0);
		this.tellOfConfidants();
	}

	private tellOfConfidants(): void {
		// `undefined` has to be tested first; as a falsy value it would otherwise be told as a
		// failure while the answer is still on its way.
		if (this.hasPlaced === undefined) tellOfDelay();
		else if (this.hasPlaced) toast(lang("changeformation.beauty.auto.suc"));
		else warn("暂无可上阵的红颜");
	}

	private fight(): void {
		const { campaign, npc } = this;
		if (isTeamFoe(npc.type)) {
			openView(V.TROOP_TEAM_VIEW, campaign.ident, npc, this.info);
			this.disposeSelf();
			return;
		}
		// In an elite campaign only the filter decides. Elsewhere `wantsReplay` also shows the
		// fight with a foe who has not been passed yet, whatever the filter says.
		const isShown =
			campaign.type === CampaignTypeEnum.ELITE
				? !MavoConfig.IS_FILTER_REPORT
				: wantsReplay(npc);
		// Each step runs the next one as a callback, so the attack may be sent long after this
		// method has returned, or not at all.
		AttackLogic.instance.attacklogic(
			AttackLogicEnum.CD,
			false,
			campaign.type,
			() =>
				strike(this, npc.ident, () =>
					app.role.battle.fightOnce(() => sendAttack(campaign, npc, isShown)),
				),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.PRE_FIGHT_FORMATION_VIEW]: PreFightFormationView;
	}
}
