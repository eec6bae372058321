/*
 * Starts the stone box when the tab loads. As no stones are passed, it asks the server.
 */
import { EquipHandleView } from "./EquipHandleView";
import { StoneSynthesisBox } from "./StoneSynthesisBox";

/** The tab of attribute stones. */
export class IntensifyInjectionView extends EquipHandleView {
	override onLoad(): void {
		this.node.part("middle/stoneSynthesis", StoneSynthesisBox).init();
	}
}
