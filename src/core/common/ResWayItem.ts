import { MavoPath } from "#config/MavoPath";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { Jumps } from "#utils/Jumps";

/** A place of the game that a list leads to. */
interface Way {
	readonly ident: number;
	readonly name: string;
	readonly icon: string;
}

/** One way to a resource. */
export class ResWayItem extends ListItem<Way | undefined> {
	override setData(way: Way | undefined): void {
		if (!way) return;
		this.node.part("name", Label).text = way.name;
		this.node
			.part("icon", Sprite)
			.replaceBy(`${MavoPath.MODULES_UI}res_way/${way.icon}`);
		this.node.part("go_btn", Button).onClick(() => this.go(way));
	}

	/** The place opens below the pop-up, which therefore goes. */
	private go({ ident }: Way): void {
		if (Jumps.forwardToUI(ident)) this.node.getAbove(ViewBase)?.disposeSelf();
	}
}
