/*
 * Shows the elite battles as a grid of cards, with the tries left today below.
 */
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { EliteView } from "#modules/elite/EliteView";

/**
 * A template for one battle, handed to the view rather than placed here. Its two buttons lie 86
 * either side of the middle, leaving 22 between them.
 */
const card = (
	<Group size={[372, 214]} with={[<Frame frame="row" />]}>
		<Sprite name="icon" x={-104} y={30} scale={0.95} />
		<PartTitle name="name" x={-18} y={74} anchor={LEFT} room={126} />
		<NoteText name="level" x={170} y={72} anchor={RIGHT} />
		<GoodsCells
			name="rewards"
			size={[192, 60]}
			x={76}
			y={12}
			gap={6}
			side={60}
		/>
		<PatinaButton
			name="sweep_btn"
			text="#1232#"
			size={[150, 46]}
			x={-86}
			y={-68}
		/>
		<PatinaButton
			name="enter_btn"
			text="进入"
			size={[150, 46]}
			x={86}
			y={-68}
		/>
	</Group>
);

/**
 * Three cards of 372 with two gaps of 10 fill the 1136 exactly. The grid starts empty and takes
 * its height from its cards.
 */
export default (
	<EliteView name="elite_ui" card={card}>
		<Popup title="精英战役" width={1212}>
			<Layout
				name="cards"
				direction="grid"
				size={[1136, 0]}
				hug="height"
				gap={10}
			/>
			<Layout hug="width" size={[0, 30]} gap={12}>
				<NoteText text="今日剩余次数" fontSize={20} />
				<ValueText name="left" />
			</Layout>
		</Popup>
	</EliteView>
);
