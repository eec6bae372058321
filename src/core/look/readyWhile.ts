import { partOf } from "#core/view/lookup";
import { EditBox } from "#engine/EditBox";
import type { SceneNode } from "#engine/SceneNode";
import { PushButton } from "./PushButton";

/**
 * Keeps the button of a form clay until what is written will do. Returns how to
 * look again, for forms that hang on more than their fields.
 */
export function readyWhile(
	form: SceneNode,
	name: string,
	isReady: () => boolean,
): () => void {
	const refresh = () => {
		partOf(form, name, PushButton).isReady = isReady();
	};
	for (const box of form.all(EditBox)) box.onChange(refresh);
	refresh();
	return refresh;
}
