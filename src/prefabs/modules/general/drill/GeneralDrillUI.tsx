/*
 * Lays out the drill tab in three columns: the list of generals, the general's details and the
 * drill panel. List and details get the same module type, which ties them to this tab. The drill
 * panel stacks general data, a strip of drill slots, two drill buttons and two paid offers from
 * top to bottom. Its contents are placed relative to the panel's own centre, not the tab's.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { PayButton } from "#core/common/PayButton";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import type { ButtonKind } from "#core/look/PushButton";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { Bar } from "#look/bars";
import {
	GiltButton,
	HelpButton,
	PatinaButton,
	RoundButton,
} from "#look/buttons";
import { LEFT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { SectionTitle, TabBody, Well } from "#look/windows";
import { GeneralDrillInfoUI } from "#modules/general/drill/GeneralDrillInfoUI";
import { GeneralDrillUI } from "#modules/general/drill/GeneralDrillUI";
import { AttrRow } from "../com/attrRows";
import { GeneralList } from "../com/GeneralListPanel";
import { GeneralInfo } from "../general_Info_node";

const { GENERAL_DRILL } = HEAD_MODULE_TYPE;
/**
 * Start of the captions down the left side, 28 inside the panel's edge. It leaves out y, which
 * each use adds after the spread.
 */
const CAPTION = { x: -232, anchor: LEFT, fontSize: 20 } as const;

/**
 * Template for the strip of slots. Six of them with gaps of 6 take 6 × 76 + 5 × 6 = 486 of the
 * strip's 488; further ones are reached by scrolling sideways.
 */
const slot = (
	<Group size={[76, 100]}>
		<GeneralHead name="head" size={[72, 72]} y={12}>
			<ListText name="name" y={-50} fontSize={18} room={78} />
		</GeneralHead>
	</Group>
);

/**
 * One paid offer; the name comes in through the props and tells the two apart, since both contain
 * "button" and "free". The free mark starts hidden and is a child of the button, so its y of 52
 * puts it at 18 in the well, between the caption and the button. Two wells of 240 at -124 and 124
 * leave a gap of 8 and span 488.
 */
const Flight = ({
	caption,
	text,
	kind,
	...props
}: NodeProps & { caption: string; text: string; kind: ButtonKind }) => (
	<Well size={[240, 146]} y={-217} {...props}>
		<NoteText text={caption} y={54} />
		<PayButton name="button" kind={kind} text={text} size={[200, 56]} y={-34}>
			<ValueText
				name="free"
				text="免费"
				y={52}
				color={colors.gain}
				active={false}
			/>
		</PayButton>
	</Well>
);

/**
 * The last node, "flash", belongs to the drill panel but lies outside it: 395 - 637 = -242 in the
 * tab, over the general's details. Moving the panel moves the flash as well, so its x must then be
 * corrected by the same amount.
 */
export default (
	<GeneralDrillUI name="GeneralDrillUI">
		<TabBody>
			<GeneralList moduleType={GENERAL_DRILL} x={-530} />
			<GeneralInfo moduleType={GENERAL_DRILL} x={-135} />
			<GeneralDrillInfoUI
				name="nodeDrillInfo"
				size={[520, 602]}
				x={395}
				with={[<Frame frame="panel" />]}
			>
				<SectionTitle title="#213#" size={[440, 34]} x={-24} y={275} />
				<HelpButton x={224} y={275} />
				<AttrRow
					name="reincarnations"
					title="#266#"
					size={[188, 40]}
					x={-150}
					y={230}
				/>
				<AttrRow name="type" title="#7286#" size={[292, 40]} x={98} y={230} />
				<NoteText text="#216#" {...CAPTION} y={186} />
				<Bar name="exp" text="" size={[420, 24]} x={34} y={186} />
				<NoteText text="#20062#" {...CAPTION} y={142} />
				<ValueText name="slotCount" x={-160} y={142} anchor={LEFT} />
				<RoundButton
					name="btnAddSlot"
					frame="round_plus"
					size={[40, 40]}
					x={-70}
					y={142}
				/>
				<RecyclingList
					name="slots"
					size={[488, 100]}
					y={68}
					horizontal
					vertical={false}
					gap={6}
					row={slot}
				/>
				<PatinaButton
					name="btnRapid"
					text="#20063#"
					size={[200, 56]}
					x={-124}
					y={-18}
				/>
				<GiltButton name="btnDrill" size={[200, 56]} x={124} y={-18} />
				<SectionTitle title="#20065#" size={[488, 34]} y={-84} />
				<NoteText text="#20064#" {...CAPTION} y={-120} />
				<Flight
					name="gold"
					kind="patina"
					caption="#245#"
					text="#20066#"
					x={-124}
				/>
				<Flight
					name="merit"
					kind="gilt"
					caption="#242#"
					text="#20067#"
					x={124}
				/>
				<Flash name="flash" x={-637} y={74} />
			</GeneralDrillInfoUI>
		</TabBody>
	</GeneralDrillUI>
);
