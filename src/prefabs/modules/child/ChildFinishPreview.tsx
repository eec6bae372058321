/*
 * Previews a graduation in a small popup, with the job above the skills; neither has content until
 * the view fills it.
 */
import { ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { ChildFinishPreview } from "#modules/child/skillChoice";
import { Skills } from "./parts";

export default (
	<ChildFinishPreview name="ChildFinishPreview">
		<Popup title="出师预览" width={540} gap={6}>
			<ValueText name="job" />
			<Skills />
		</Popup>
	</ChildFinishPreview>
);
