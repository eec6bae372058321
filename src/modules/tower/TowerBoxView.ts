/*
 * Shows how far the player has climbed the tower and leads on to fighting, rushing and the
 * strategy panel. The server's tower info is asked for daily and goes through take() into the
 * floor, the free rushes and the ranking. Until it arrives floor stays 0, and the buttons that
 * depend on it refuse. Entering a next floor from elsewhere is followed by events, without a new
 * request.
 */
import { MavoPath } from "#config/MavoPath";
import { GoodsRow } from "#core/common/GoodsRow";
import { EventEnum } from "#core/enum/EventEnum";
import { MavoCostEnum } from "#core/enum/MavoCostEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { askDaily, listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { TowerMap } from "#static_data/Tables";
import { describeRewards } from "#utils/describeRewards";
import { picturePath } from "#utils/picturePath";
import { openView, warn } from "#utils/ui";
import { floorTitle, withFloorFile } from "./floorFile";
import { accumulatedRewards } from "./rewards";
import { TowerRankRow } from "./TowerRankRow";
import { TowerStrategyView } from "./TowerStrategyView";

type TowerInfo = ReceivedRecord<typeof P.S_2_C_LOAD_TRIALS_TOWER_INFO>;

const { TOWER_MAX_LAYER } = MavoCostEnum;

/** The tower's tab: the next floor with its guards and rewards, and the ranking. */
export class TowerBoxView extends ViewBase {
	/** The next one to fight; 0 until the server has answered. */
	private floor = 0;
	/**
	 * The highest floor beaten. It differs from floor - 1 at the top, where floor stops at
	 * TOWER_MAX_LAYER.
	 */
	private passed = 0;
	/**
	 * Free rushes left, as the server counts them; a rush is offered at exactly 1.
	 */
	private rushes = 0;

	override onLoad(): void {
		const { node } = this;
		node.part("body/enter_tower", Button).onClick(() => this.enter());
		node.part("body/refresh_tower", Button).onClick(() => this.offerRush());
		node
			.part("body/btn_reward_box", Button)
			.onClick(() => this.toggleRewards());
		node
			.part("body/right_bg/btn_strategy", Button)
			.onClick(() => this.showStrategy(true));
		node
			.part("body/tower_strategy_ui/exit", Button)
			.onClick(() => this.showStrategy(false));
		receive(this, P.S_2_C_LOAD_TRIALS_TOWER_INFO, (info) => this.take(info));
		listen(this, EventEnum.TOWER_DISABLE_REFRESH_BTN, () => this.drawRushes(0));
		// The fight view climbs on while this tab stays behind it, so the tab moves one floor up
		// on its own account. The next tower info replaces this number with the server's.
		listen(this, EventEnum.TOWER_ENTER_NEXT_FLOOR, () => {
			app.role.towerTierCount++;
			this.drawFloor(this.passed + 1);
		});
		askDaily(this, () => send(P.C_2_S_LOAD_TRIALS_TOWER_INFO, {}));
	}

	private take(info: TowerInfo): void {
		this.drawRushes(info.leftfreeRushNum);
		this.drawFloor(info.curMaxLayerNo);
		// The rows carry no rank of their own here: their order in the answer gives it, so the
		// first row becomes rank 1.
		this.node
			.part("body/right_bg/rank_list", DataScrollList)
			.of(TowerRankRow)
			.setData(info.rankInfo.map((row, i) => ({ ...row, rank: i + 1 })));
		this.node.need("body/right_bg/empty").active = !info.rankInfo.length;
	}

	private drawRushes(rushes: number): void {
		this.rushes = rushes;
		this.node.part("body/refresh_tower", PushButton).isReady = rushes === 1;
	}

	/**
	 * Takes the count of floors beaten, not the floor to draw. With 4 beaten it shows floor 5;
	 * with TOWER_MAX_LAYER beaten it keeps showing the top floor and holds the enter button back.
	 */
	private drawFloor(passed: number): void {
		const { node } = this;
		const floor = Math.min(passed + 1, TOWER_MAX_LAYER);
		this.passed = passed;
		this.floor = floor;
		node.part("body/enter_tower", PushButton).isReady =
			passed < TOWER_MAX_LAYER;
		node.part("body/lb_floor", Label).text = floorTitle(floor);
		node.part("body/prview_reward/lb_title", Label).text = lang(
			"tower.total.reward.label4",
			floor,
		);
		withFloorFile(this, floor, (map) => {
			// The file may come after another floor has been drawn; a late one must not put its
			// guards over the newer floor.
			if (floor === this.floor) this.drawFormation(map);
		});

		const row = app.staticData.towerConfig.getItemById(floor);
		if (!row) return;
		node.part("body/main_bg", Sprite).path = picturePath(
			row.icon,
		).toLowerCase();
		node
			.part("body/prview_reward/reward_list", GoodsRow)
			.show(describeRewards(row.Reward));
		// Of everything accumulated, the box shows just the kinds of cost that this floor rewards
		// too, in the order of the floor's own rewards.
		const sums = accumulatedRewards(passed + 1);
		const shown = row.Reward.flatMap(({ costType }) =>
			sums.filter((sum) => sum.costType === costType),
		);
		node
			.part("body/reward_box/reward_list", GoodsRow)
			.show(describeRewards(shown));
		node.need("body/reward_box/empty").active = !shown.length;
	}

	/**
	 * Draws the first troop of the map. Its armys string is a flat list of place and value in
	 * turn, with places counted from 1. From "1,40,3,35" the first label gets "40", the second
	 * stays empty because "2" is not found, and the third gets "35".
	 */
	private drawFormation(map: TowerMap): void {
		const [troop] = Object.values(map.Troop ?? {});
		if (!troop) return;
		const preview = this.node.part("body/map/map_preview", Sprite);
		preview.path = `${MavoPath.IMAGES_UI}tower/ui_a_140_${troop.formationId}`;
		const pairs = troop.armys.split(",");
		for (const [i, place] of preview.node.all(Label).entries()) {
			const at = pairs.indexOf(String(i + 1));
			place.text = at < 0 ? "" : (pairs[at + 1] ?? "");
		}
	}

	private toggleRewards(): void {
		const preview = this.node.need("body/prview_reward");
		if (checkKnown(this.floor > 0)) preview.active = !preview.active;
	}

	/**
	 * The panel and the right side take turns. Opening needs a known floor, while closing is
	 * allowed at any time.
	 */
	private showStrategy(isShown: boolean): void {
		if (isShown && !checkKnown(this.floor > 0)) return;
		const strategy = this.node.part(
			"body/tower_strategy_ui",
			TowerStrategyView,
		);
		// Set before the panel is switched on, so it does not appear with the floor of an earlier
		// visit.
		strategy.layerID = this.floor;
		strategy.node.active = isShown;
		this.node.need("body/right_bg").active = !isShown;
	}

	/**
	 * Checks again what the button's look already tells, as floor 0 means that no answer has come
	 * yet. The last two values shown to the fight view are its init arguments: the floor, and 0
	 * for isForce.
	 */
	private enter(): void {
		if (this.floor <= 0) warn(lang("tower.enter.notice"));
		else if (this.passed >= TOWER_MAX_LAYER) warn("已登上试炼塔顶层");
		else
			app.ui.show(V.TOWER_FIGHT_VIEW, ViewShowType.PUSH, null, this.floor, 0);
	}

	/**
	 * The refusals are ordered: unknown tower first, then the spent free rush, then a player who
	 * has not beaten floor 1.
	 */
	private offerRush(): void {
		if (this.floor <= 0) warn(lang("tower.enter.notice"));
		else if (this.rushes !== 1) warn("今日的免费次数已用完");
		else if (!this.passed) warn("请先通关第1层");
		else
			openView(V.TOWER_REFRESH_VIEW, app.role.towerTierCount + 1, this.rushes);
	}
}
