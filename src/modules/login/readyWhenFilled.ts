import { PushButton } from "#core/look/PushButton";
import { partOf } from "#core/view/lookup";
import { EditBox } from "#engine/EditBox";
import type { SceneNode } from "#engine/SceneNode";
import { NodeAgreement } from "./NodeAgreement";

/** Keeps the button of a form clay until all fields are filled and the terms are agreed to. */
export function readyWhenFilled(form: SceneNode, name: string): void {
	const button = partOf(form, name, PushButton);
	const agreement = NodeAgreement.of(form);
	const boxes = form.all(EditBox);
	const refresh = () => {
		button.isReady =
			(!agreement.node.active || agreement.isChooseAgreement()) &&
			boxes.every(({ text }) => text);
	};
	for (const box of boxes) box.onChange(refresh);
	agreement.onChoose(refresh);
	refresh();
}
