import { colors, colorText } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import type { Element } from "#engine/jsx-runtime";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { zoneBounds } from "./texts";

const BLOCKS = 48;
const LEFT_OUT = 4;
const TITLES = [1, 6, 9, 23, 31, 38];

/** The contest's rules, from the numbered blocks of the text table. */
export class RuleView extends PopView {
	/** Prefabs of a title row and of a paragraph. */
	title: Element | null = null;
	paragraph: Element | null = null;
	/** Pictures, by the block behind which they stand. */
	icons: Readonly<Record<number, Element>> = {};

	override start(): void {
		for (let block = 1; block <= BLOCKS; block++) {
			if (block === LEFT_OUT) continue;
			const lines = linesOf(block);
			if (TITLES.includes(block))
				for (const line of lines)
					this.append(this.title)?.part("title", Label).setFields(line);
			else
				this.append(this.paragraph)
					?.get(RichText)
					?.setFields({
						text: lines
							.map(({ text, color }) => StringUtil.rich(text, color))
							.join(""),
					});
			this.append(this.icons[block]);
		}
	}

	private append(prefab?: Element | null): SceneNode | undefined {
		return prefab
			? this.node.need("bg/list/content").addChild(instantiate(prefab))
			: undefined;
	}
}

/** Two lines belong to each zone and may name its levels. */
function linesOf(block: number): { text: string; color: string }[] {
	const lines = [];
	for (let line = 1; ; line++) {
		const key = `dialog.competition.rule_${block}_${line}`;
		const text = lang(key, ...zoneBounds(Math.ceil(line / 2)));
		if (!text || text === "#" || text === key) return lines;
		lines.push({
			text,
			color: colorText(
				app.staticData.localText.getColorByKey(key) ?? colors.body,
			),
		});
	}
}
