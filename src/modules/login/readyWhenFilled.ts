import { readyWhile } from "#core/look/readyWhile";
import { EditBox } from "#engine/EditBox";
import type { SceneNode } from "#engine/SceneNode";
import { NodeAgreement } from "./NodeAgreement";

/** Keeps the button of a form clay until all fields are filled and the terms are agreed to. */
export function readyWhenFilled(form: SceneNode, name: string): void {
	const agreement = NodeAgreement.of(form);
	const boxes = form.all(EditBox);
	const refresh = readyWhile(
		form,
		name,
		() =>
			(!agreement.node.active || agreement.isChooseAgreement()) &&
			boxes.every(({ text }) => text),
	);
	agreement.onChoose(refresh);
}
