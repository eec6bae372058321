import { GUIDE_CONDITION_TYPE } from "#core/enum/GuideEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { LoadingInfo } from "#core/manager/ui/LoadingInfo";
import { ViewBase } from "#core/view/ViewBase";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { NewGuideRow } from "#static_data/Tables";

type NeededView = NewGuideRow["views"][number];

/** A window of tabs whose tab itself is meant, not the window. */
const MEANS_TAB = "1";

/** A running battle, which knows the armies on its field. */
interface BattleField extends ViewBase {
	readonly battleMgr: {
		getLeftArmyNodeById(general: number): SceneNode | null;
	};
}

const isBattleField = (view?: ViewBase): view is BattleField =>
	view !== undefined && "battleMgr" in view;

/** The open view that a step needs. */
export function openView({ view, params }: NeededView): ViewBase | null {
	if (view !== V.COMMON_VIEW) return app.ui.getView(view) ?? null;
	const [menu = "", flag] = params.split(":");
	const [tab] = menu.split("-");
	const window = app.ui.getView(view, tab) ?? null;
	const panel = flag === MEANS_TAB && window?.node.find(`container/${tab}`);
	return panel ? panel.get(ViewBase) : window;
}

/**
 * The view that the step is about: the last one that it needs. Views that are
 * missing are opened on request; each goes on with the tutorial by itself.
 */
export function targetView(
	{ views }: NewGuideRow,
	createViews: boolean,
): ViewBase | null {
	let found: ViewBase | null = null;
	for (const needed of views) {
		found = openView(needed);
		if (found) continue;
		if (!createViews) {
			console.log("引导界面不存在，引导结束", needed.view);
			return null;
		}
		create(needed);
	}
	return found;
}

function create({ view, showType, params }: NeededView): void {
	if (view === V.CAMPAIGN_VIEW) {
		app.role.campaign.enterCurCampagin();
		return;
	}
	console.log("引导界面不存在，开始创建：", view);
	const [own = ""] = params.split(":");
	const values = own ? own.split("-") : [];
	const type = Object.values(ViewShowType).find((one) => one === showType);
	app.ui.showByLoadingInfo(new LoadingInfo(view, type, undefined, ...values));
}

/** The node below a view that the step points at. */
export function targetNode(
	view: ViewBase,
	{ btn }: NewGuideRow,
): SceneNode | null {
	if (!btn) return null;
	const [first = ""] = btn.split("/");
	if (!view.node.find(first))
		console.log("引导基础节点查找失败，请检查配置：", view.node.label, btn);
	return view.node.find(btn);
}

/** What stands for the target under the step's condition; undefined: the condition is not met. */
export function conditionedNode(
	node: SceneNode,
	condition: string,
): SceneNode | null | undefined {
	const [kind, value, name = ""] = condition.split("-");
	if (Number(kind) === GUIDE_CONDITION_TYPE.BATTLE) {
		const battle = app.ui.getView(V.BATTLE_VIEW);
		return isBattleField(battle)
			? battle.battleMgr.getLeftArmyNodeById(Number(value))
			: null;
	}
	if (Number(kind) !== GUIDE_CONDITION_TYPE.CAMPAIGN) return node;
	const { currentInstanceId } = app.role;
	const foe = node.find(name);
	if (currentInstanceId === Number(value) && foe) return foe;
	console.warn(
		`副本引导错误condition：${condition}, currentInstanceId=${currentInstanceId}`,
	);
	return undefined;
}
