/*
 * Places a small pager at the left of the screen, with the page count between its two buttons.
 */
import { ClearOfNotch } from "#core/look/ClearOfNotch";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { PatinaButton } from "#look/buttons";
import { ValueText } from "#look/texts";
import { NewWorldPageView } from "#modules/new_world/resource/NewWorldPageView";

/**
 * The buttons end 26 either side of the middle, so the count has 52 to itself; a longer text would
 * run under them.
 */
export default (
	<NewWorldPageView name="new_world_page_view">
		<Group
			name="pager"
			size={[272, 56]}
			with={[
				<Frame frame="card" />,
				<Align left={8} top={512} />,
				<ClearOfNotch />,
			]}
		>
			<PatinaButton name="left" text="#4859#" size={[100, 40]} x={-76} />
			<ValueText name="count" fontSize={20} />
			<PatinaButton name="right" text="#4860#" size={[100, 40]} x={76} />
		</Group>
	</NewWorldPageView>
);
