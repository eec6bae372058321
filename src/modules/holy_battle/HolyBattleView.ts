/*
 * The view fits the map to the screen, wires the menu, and redraws its parts when events report a
 * change. Its data lives in app.role.holyBattle, and each event redraws only what depends on it:
 * guards, red point or bonuses. The listeners are set up before the first request goes out, so its
 * answer finds them ready. A tap in the left panel comes back as an event and scrolls the map to a
 * guard.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, onNewDay } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { SceneNode } from "#engine/SceneNode";
import { ScrollView } from "#engine/ScrollView";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { effectName } from "#utils/effectName";
import { openView } from "#utils/ui";
import { HolyBattleLeftPanel } from "./HolyBattleLeftPanel";
import { HolyGuardNode } from "./HolyGuardNode";

/** The map of the holy battle with its guards. */
export class HolyBattleView extends ViewBase {
	override onLoad(): void {
		const { node } = this;
		fixSafeArea(node.need("body"));
		// The map has to be fitted again whenever the screen changes size, besides the first time
		// here.
		node.on(SceneNode.SIZE_CHANGED, () => this.fitMap());
		this.fitMap();
		node.part("body/btn_exit", Button).onClick(() => this.disposeSelf());
		node
			.part("body/menu/btnHelp", Button)
			.onClick(() => openView(V.HOLY_BATTLE_EXPLAIN_VIEW));
		node
			.part("body/menu/btnReward", Button)
			.onClick(() => openView(V.HOLY_BATTLE_TASK_VIEW));
		for (const event of [
			EventEnum.HOLY_BATTLE_INFO,
			EventEnum.HOLY_BATTLE_ATTACK_GUARD,
			EventEnum.HOLY_BATTLE_REFRESH_GUARD,
		])
			listen(this, event, () => this.drawGuards());
		for (const event of [
			EventEnum.HOLY_BATTLE_INFO,
			EventEnum.HOLY_BATTLE_TASK_INFO,
			EventEnum.HOLY_BATTLE_GET_REWARD,
		])
			listen(this, event, () => {
				node.need("body/menu/btnReward/red_point").active =
					app.role.holyBattle.hasReward();
			});
		listen(this, EventEnum.HOLY_BATTLE_FIGHT_EFFECT_INFO, () =>
			this.drawEffects(),
		);
		listen(this, EventEnum.HOLY_BATTLE_TOUCH_ENEMY_BAR, ({ type, dayWeek }) =>
			this.scrollTo(type, dayWeek),
		);
		// The same request serves the opening and each new day.
		const load = () => send(P.C_2_S_HOLY_BATTLE_INFO, {});
		new SingleRequest(this).run(load);
		onNewDay(this, load);
	}

	/** The map is as high as the screen, and shows as much of its width as fits. */
	private fitMap(): void {
		const { node } = this;
		const map = node.need("map");
		const scale = node.height / map.height;
		map.scale.set(scale);
		// The width is counted in the map's own units, so it is divided by the scale. On a node
		// 1000 wide and 750 high, a map 1500 high gets scale 0.5 and width 2000, which covers 1000
		// again.
		map.width = node.width / scale;
	}

	/**
	 * The panel's counts and the guards on the map come from the same data, so they are refreshed
	 * together.
	 */
	private drawGuards(): void {
		this.node.part("body/spLeftPanel", HolyBattleLeftPanel).refresh();
		for (const guard of this.node.all(HolyGuardNode)) guard.refresh();
	}

	private drawEffects(): void {
		const lines = app.role.holyBattle.effects.map(
			({ effectType, effectValue }) =>
				`${effectName(effectType)} +${Math.round(effectValue * 100)}%`,
		);
		this.node.part("body/buffs/text", Label).setFields({
			text: lines.join("　") || "击败魔将、石将可获得加成",
			color: lines.length ? colors.gain : colors.body,
		});
	}

	/**
	 * Looks for the first living guard of that kind in the given list. If none stands, the map
	 * stays where it is.
	 */
	private scrollTo(type: number, dayWeek: number): void {
		const found = this.node
			.all(HolyGuardNode)
			.find(
				({ guard, place }) =>
					guard?.alive &&
					guard.guardType === type &&
					app.role.holyBattle.listOf(place) === dayWeek,
			);
		const map = this.node.part("map", ScrollView);
		// The guard ends up 100 left of the middle: at x 2000 in a map 1200 wide, the target is
		// 2000 - 600 + 100 = 1500, which puts him 500 from the left edge.
		if (found)
			map.scrollTo({ x: found.node.x - map.node.width / 2 + 100 }, 0.3);
	}
}
