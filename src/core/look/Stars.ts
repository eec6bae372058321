import { Layout } from "#engine/Layout";
import { SceneNode } from "#engine/SceneNode";
import { Frame } from "./Frame";

/** A row of stars of which the first are lit; the node is as wide as they are. */
export class Stars extends Layout {
	override hug: Layout["hug"] = "both";
	override gap: Layout["gap"] = 2;
	starSize = 24;
	lit = 0;
	most = 5;

	override setFields(fields: Readonly<Record<string, unknown>>): void {
		super.setFields(fields);
		this.show(this.lit);
	}

	show(lit: number, most = this.most): void {
		const { node, starSize } = this;
		Object.assign(this, { lit, most });
		for (const spare of node.nodes.slice(most)) spare.destroy();
		for (let i = 0; i < most; i++) {
			const star = node.nodes[i] ?? node.addChild(new SceneNode(`star${i}`));
			star.resize(starSize, starSize);
			star.ensure(Frame).frame = i < lit ? "star" : "star_unlit";
		}
		this.updateNow();
	}
}
