import { fillPlaces } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";

export type Fact = readonly [title: string, value: string | number];

/** A fixed number of rows with a title and a value; those without a fact are hidden. */
export class FactRows extends Component {
	show(facts: readonly Fact[]): void {
		fillPlaces(this.node.nodes, facts, (row, [title, value]) => {
			row.part("title", Label).text = title;
			row.part("value", Label).text = value;
		});
	}
}
