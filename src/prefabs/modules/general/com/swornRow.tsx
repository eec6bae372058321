import { GeneralHead } from "#core/common/GeneralHead";
import { Frame } from "#core/look/Frame";
import { Stars } from "#core/look/Stars";
import { Layout } from "#engine/Layout";
import { LEFT, RIGHT } from "#look/places";
import { ListText, ValueText } from "#look/texts";
import { GeneralSwornItemLogic } from "#modules/general/info/GeneralSwornItemLogic";

/** A bond of sworn brothers. */
export const swornRow = (
	<GeneralSwornItemLogic size={[320, 160]} with={[<Frame frame="row" />]}>
		<GeneralHead name="head" size={[72, 72]} x={-110} y={32}>
			<ListText name="name" x={48} y={-18} anchor={LEFT} room={100} />
		</GeneralHead>
		<ValueText name="title" x={-62} y={50} anchor={LEFT} room={210} />
		<Stars name="stars" x={148} y={15} anchor={RIGHT} />
		<ListText
			name="effect"
			size={[143, 28]}
			overflow="shrink"
			align="left"
			active={false}
		/>
		<Layout
			name="effects"
			size={[292, 60]}
			y={-42}
			direction="grid"
			columns={2}
			gap={[6, 2]}
		/>
	</GeneralSwornItemLogic>
);
