import { GeneralHead } from "#core/common/GeneralHead";
import { Frame } from "#core/look/Frame";
import { Stars } from "#core/look/Stars";
import { Layout } from "#engine/Layout";
import { ListText, ValueText } from "#look/texts";
import { GeneralSwornItemLogic } from "#modules/general/info/GeneralSwornItemLogic";

/** A bond of sworn brothers. */
export const swornRow = (
	<GeneralSwornItemLogic size={[476, 116]} with={[<Frame frame="row" />]}>
		<GeneralHead name="head" size={[72, 72]} x={-186} y={13}>
			<ListText name="name" y={-51} fontSize={18} room={92} />
		</GeneralHead>
		<ValueText name="title" x={-132} y={34} anchor={[0, 0.5]} room={230} />
		<Stars name="stars" x={224} y={34} anchor={[1, 0.5]} />
		<ListText
			name="effect"
			size={[172, 28]}
			overflow="shrink"
			align="left"
			active={false}
		/>
		<Layout
			name="effects"
			size={[356, 64]}
			x={46}
			y={-18}
			direction="grid"
			columns={2}
			gap={[10, 2]}
		/>
	</GeneralSwornItemLogic>
);
