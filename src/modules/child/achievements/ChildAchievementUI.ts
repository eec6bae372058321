import type { ChildData } from "#cache/child/ChildData";
import { CHILD_ACHIEVE_ITEM_TYPE as Type } from "#core/enum/ChildEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { ShortList } from "#core/look/ShortList";
import { partOf, showNodes } from "#core/view/forms";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { SceneNode } from "#engine/SceneNode";
import { achievementOf } from "./achievement";

interface Achievement {
	readonly id: number;
	readonly type?: Type;
}

/** An achievement with what it was won for. */
export class ChildAchievementListItem extends ListItem<Achievement> {
	override setData({ id, type }: Achievement): void {
		const { picture, name, desc } = achievementOf(id, type);
		this.node.part("icon", ItemCell).picture = picture;
		this.node.part("name", Label).text = name;
		this.node.part("desc", Label).text = desc.replace("value", "");
	}
}

function list(node: SceneNode, achievements: readonly Achievement[]): void {
	partOf(node, "list", ShortList)
		.of(ChildAchievementListItem)
		.setData(achievements);
}

/** All achievements of a child: those of its cities, then those that it has dug up. */
export class ChildAchievementUI extends PopView {
	override init({ accomplishMap, purpleData }: ChildData): void {
		const dug = [...(purpleData?.digAchievements ?? [])];
		const all = [
			...[...accomplishMap].map((id) => ({ id })),
			...dug.map((id) => ({ id, type: Type.PURPLE })),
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
			ids.map((id) => ({ id })),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_ACHIEVEMENT_VIEW]: ChildAchievementUI;
		[V.CHILD_ACHIEVE_GET_VIEW]: ChildAchieveGetUI;
	}
}
