import { Component } from "#engine/Component";
import { Label } from "#engine/Label";

export type Fact = readonly [title: string, value: string | number];

/** A fixed number of rows with a title and a value; those without a fact are hidden. */
export class FactRows extends Component {
	show(facts: readonly Fact[]): void {
		for (const [i, row] of this.node.nodes.entries()) {
			const [title = "", value = ""] = facts[i] ?? [];
			row.active = i < facts.length;
			row.part("title", Label).text = title;
			row.part("value", Label).text = value;
		}
	}
}
