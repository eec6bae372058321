/*
 * Lays out a window for paging through a general's looks: three cards with arrow buttons below on
 * the left, and the name, text and value lines on the right. A card holds both its filled face and
 * an empty one, so the same three cards can serve when there are fewer looks to show.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { PatinaButton, RoundButton } from "#look/buttons";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { PopupWindow, Well } from "#look/windows";
import { CollectionGeneralItem } from "#modules/general/collect/CollectionGeneralItem";
import { CollectionGeneralUI } from "#modules/general/collect/CollectionGeneralUI";

/**
 * Shared by the card, its button and the empty face. Cards stand 226 apart, which leaves 8 between
 * them.
 */
const CARD = [218, 430] as const;

/**
 * The use button and the in-use text share one spot, and the none panel covers the whole card, so
 * the states exclude each other.
 */
const SkinCard = (props: NodeProps) => (
	<CollectionGeneralItem size={CARD} {...props}>
		<Button name="card" size={CARD} with={[<RowFrame />]}>
			<GeneralPortrait name="portrait" size={[202, 286]} y={64} />
			<ValueText name="name" room={200} y={-108} />
			<PatinaButton name="btnUse" text="使用" size={[140, 56]} y={-168} />
			<ValueText name="inUse" text="使用中" color={colors.gain} y={-168} />
		</Button>
		<Well name="none" size={CARD}>
			<EmptyState text="尚待收集" picture="images/MenuIcon/generals" />
		</Well>
	</CollectionGeneralItem>
);

/**
 * The title starts and the value ends 12 inside the edges, since 340 / 2 - 158 = 12.
 */
const Line = ({ title, ...props }: NodeProps & { title: string }) => (
	<Well size={[340, 38]} {...props}>
		<NoteText name="title" text={title} fontSize={20} anchor={LEFT} x={-158} />
		<RichText
			name="text"
			fontSize={21}
			color={colors.title}
			anchor={RIGHT}
			x={158}
		/>
	</Well>
);

/**
 * The index i sets name, title and height together: value0 has #16026# at 110, value5 has #16031#
 * at -120. The text ids must therefore stay consecutive. The arrows stand 298 to either side of
 * -182, the centre of the cards.
 */
export default (
	<CollectionGeneralUI name="CollectionGeneralUI">
		<PopupWindow title="#16025#" size={[1110, 620]}>
			<Group name="cards" x={-182} y={12}>
				{[-1, 0, 1].map((place) => (
					<SkinCard x={226 * place} />
				))}
			</Group>
			<RoundButton name="btnLeft" frame="round_back" x={-480} y={-248} />
			<PatinaButton name="btnAddition" text="#16034#" x={-182} y={-248} />
			<RoundButton name="btnRight" frame="round_next" x={116} y={-248} />
			<Group name="details" x={346}>
				<PartTitle name="name" fontSize={30} room={340} y={204} />
				<NoteText name="content" fontSize={20} room={340} y={162} />
				{[0, 1, 2, 3, 4, 5].map((i) => (
					<Line name={`value${i}`} title={`#${16026 + i}#`} y={110 - 46 * i} />
				))}
				<Line name="arms" title="#16032#" y={-186} />
				<Line name="skill" title="#16033#" y={-240} />
			</Group>
		</PopupWindow>
	</CollectionGeneralUI>
);
