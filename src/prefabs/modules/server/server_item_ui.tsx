import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Layout } from "#engine/Layout";
import { GiltTag } from "#look/marks";
import { ListText, NoteText, ValueText } from "#look/texts";
import { ServerItemView } from "#modules/server/ServerItemView";

/** What every row of a server shows. */
export const serverTexts = [
	<Layout size={[260, 30]} gap={10} y={13} x={-40}>
		<ValueText name="name" />
		<GiltTag name="new" text="新服" size={[46, 26]} active={false} />
	</Layout>,
	<Layout size={[260, 26]} gap={8} y={-15} x={-40}>
		<NoteText name="level" />
		<NoteText name="role_name" />
	</Layout>,
	<ListText name="state" with={[<Align right={18} middleY={0} />]} />,
];

export default (
	<ServerItemView size={[372, 72]} with={[<Frame frame="row" />]}>
		{serverTexts}
	</ServerItemView>
);
