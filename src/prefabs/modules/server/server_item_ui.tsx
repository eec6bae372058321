/*
 * Draws one server row and shares its texts with the server window, which puts them in a wider row
 * of its own. Changing serverTexts therefore changes both.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Layout } from "#engine/Layout";
import { GiltTag } from "#look/marks";
import { ListText, NoteText, ValueText } from "#look/texts";
import { ServerItemView } from "#modules/server/ServerItemView";

/** What every row of a server shows. */
export const serverTexts = [
	<Layout direction="column" size={[284, 56]} valign="middle" x={-28}>
		<Layout size={[284, 30]} gap={10}>
			<ValueText name="name" room={228} />
			<GiltTag name="new" text="新服" size={[46, 26]} active={false} />
		</Layout>
		<Layout name="role" size={[284, 26]} gap={8}>
			<NoteText name="level" />
			<NoteText name="role_name" room={204} />
		</Layout>
	</Layout>,
	<ListText name="state" with={[<Align right={18} middleY={0} />]} />,
];

/**
 * The texts end at x 114 (-28 + 284 / 2), which leaves 72 of the 372-wide row for the state.
 */
export default (
	<ServerItemView size={[372, 72]} with={[<Frame frame="row" />]}>
		{serverTexts}
	</ServerItemView>
);
