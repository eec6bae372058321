/*
 * Lets the player choose how many stones to combine and hands the number to the callback it was
 * opened with. The box sends nothing itself: open fills it for one stone, each change of the
 * number rewrites the tip, and confirming calls mix after a check of the role's level. It also
 * exports drawStone, which draws a stone's cell and name.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { mayMakeStone } from "#rules/stoneRules";
import { lang, langById } from "#static_data/lang";
import type { AttStoneRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import { qualityColor } from "#utils/qualityColor";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";

const MOST_AT_ONCE = 1000;

/** Makes so many stones. */
type Mix = (num: number) => void;

/** Asks how many stones of the next level to make. */
export class StonePickBox extends Component {
	open(stone: AttStoneRow, next: AttStoneRow, owned: number, mix: Mix): void {
		const { node } = this;
		node.active = true;
		drawStone(node.need("stone"), stone);
		drawStone(node.need("next"), next);
		node.part("owned", Label).text = lang("newPatrol.num", `:${owned}`);
		const picker = node.part("number", NumberPicker);
		const explain = () => {
			// Reads the picker's own value, not the number asked for, so the tip fits what will be
			// confirmed.
			node.part("tip", RichText).text = describe(stone, next, picker.value);
		};
		const pick = (num: number) => {
			picker.value = num;
			explain();
		};
		// With 7 stones owned and 3 needed for one, at most 2 can be made and 1 is left over.
		picker.max = Math.floor(owned / stone.compNum);
		picker.onChange(explain);
		pick(1);
		picker.leadToMost(node.part("max", PushButton), () => pick(MOST_AT_ONCE));
		node
			.part("buttons", ConfirmRow)
			.onConfirm(() => this.submit(next, picker.value, mix))
			.onCancel(() => this.close());
	}

	private submit(next: AttStoneRow, num: number, mix: Mix): void {
		// A role that may not make this level yet is warned, and the box stays open.
		if (!mayMakeStone(next.level, app.role.level)) {
			warn(lang("dialog.intensify.text111"));
			return;
		}
		// A number of 0 closes the box without a request.
		if (num) mix(num);
		this.close();
	}

	private close(): void {
		this.node.active = false;
	}
}

function describe(stone: AttStoneRow, next: AttStoneRow, num: number): string {
	const green = (count: number) => StringUtil.rich(String(count), colors.gain);
	// Making 2 from 3 stones each tells of 6 used and 2 made.
	const used = green(num * stone.compNum);
	return langById(1622, used, stone.name, green(num), next.name);
}

/** Shows a stone in a cell that has a label "name". */
export function drawStone(
	node: SceneNode,
	stone: AttStoneRow | undefined,
	count: number | "" = "",
): void {
	// Without a stone, as when there is no next level, the place is drawn with quality 0 and no
	// name.
	const quality = stone?.qualityType ?? 0;
	node
		.ensure(ItemCell)
		.setFields({ picture: picturePath(stone?.icon), quality, count });
	node
		.part("name", Label)
		.setFields({ text: stone?.name ?? "", color: qualityColor(quality) });
}
