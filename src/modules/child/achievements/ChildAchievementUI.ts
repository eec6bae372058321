import type { ChildData } from "#cache/child/ChildData";
import { CHILD_ACHIEVE_ITEM_TYPE } from "#core/enum/ChildEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { partOf, showNodes } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import type { SceneNode } from "#engine/SceneNode";
import { achievementOf } from "./achievement";
import { ChildAchievementListItem } from "./ChildAchievementListItem";

/** Lists achievements without the place that their texts leave for a number. */
function list(
	node: SceneNode,
	achievements: readonly ReturnType<typeof achievementOf>[],
): void {
	partOf(node, "list", ShortList)
		.of(ChildAchievementListItem)
		.setData(
			achievements.map(({ desc, ...rest }) => ({
				...rest,
				desc: desc.replace("value", ""),
			})),
		);
}

/** All achievements of a child: those of its cities, then those that it has dug up. */
export class ChildAchievementUI extends PopView {
	override init({ accomplishMap, digAchievements }: ChildData): void {
		const all = [
			...[...accomplishMap].map((id) => achievementOf(id)),
			...[...digAchievements].map((id) =>
				achievementOf(id, CHILD_ACHIEVE_ITEM_TYPE.PURPLE),
			),
		];
		list(this.node, all);
		showNodes(this.node, { empty: !all.length });
	}
}

/** The achievements that the end of a term has brought. */
export class ChildAchieveGetUI extends PopView {
	override init(ids: readonly number[]): void {
		list(
			this.node,
			ids.map((id) => achievementOf(id)),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_ACHIEVEMENT_VIEW]: ChildAchievementUI;
		[V.CHILD_ACHIEVE_GET_VIEW]: ChildAchieveGetUI;
	}
}
