import { Frame } from "#core/look/Frame";
import { PICTURE_NOTCH } from "#core/look/frames";
import { rimOf } from "#core/look/ItemCell";
import { Clip } from "#engine/Clip";
import { Component } from "#engine/Component";
import { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { Formula } from "#rules/Formula";
import { fileNameOf } from "#utils/fileNameOf";

const SIZE = [312, 430] as const;
const RIM = 3;

/** The large picture that goes with a general's head: it has the same name, in a folder of its own. */
const scrollPicture = (iconFile: string) =>
	iconFile && `images/GeneralScroll/${fileNameOf(iconFile)}`;

/** A general before a landscape, in the rim of his quality or else in a gilt frame. Keep it about 3 wide to 4 high. */
export class GeneralPortrait extends Component {
	override onAdd(): void {
		const { node } = this;
		if (!node.width) node.resize(...SIZE);
		const picture = node.addChild(new SceneNode("picture"));
		picture.resize(node.width - 2 * RIM, node.height - 2 * RIM);
		// A head that stands in for a missing portrait is square.
		picture.add(Sprite).cover = true;
		picture.add(Clip).notch = PICTURE_NOTCH;
		const frame = node.addChild(new SceneNode("frame"));
		frame.resize(node.width, node.height);
		frame.add(Frame).frame = "picture_frame";
	}

	/** The file of somebody's head. */
	set head(iconFile: string) {
		this.node.part("picture", Sprite).replaceBy(scrollPicture(iconFile));
	}

	/** A lord's portrait, as `Avatar` takes it. */
	showLord(type: number, id: number): void {
		this.head = Formula.generalIcon(type, id) ?? "";
	}

	show(general?: {
		readonly generalIconFile: string;
		readonly quality_type?: number;
	}): void {
		const { generalIconFile = "", quality_type = 0 } = general ?? {};
		this.head = generalIconFile;
		this.node.part("frame", Frame).frame =
			rimOf(quality_type) ?? "picture_frame";
	}
}
