/*
 * Builds the strengthening tab, with the item list at the left, the forge and its controls in the
 * middle and the item's details at the right. The middle panel holds three sets of controls in the
 * same space below the forge: strengthening, demoting and the flag upgrade. The first starts
 * active and the other two hidden, and IntensifyMiddleBox sits on the panel that contains them,
 * next to the notice for no selection.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { ConfirmSide } from "#core/look/ConfirmSide";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { LongPress } from "#engine/LongPress";
import { ToggleGroup } from "#engine/ToggleGroup";
import { Bar } from "#look/bars";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { Change } from "#look/changes";
import { RadioButton } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText } from "#look/texts";
import { SectionTitle } from "#look/windows";
import { DemotePanel } from "#modules/intensify/DemotePanel";
import { FlagUpgradePanel } from "#modules/intensify/FlagUpgradePanel";
import { IntensifyMiddleBox } from "#modules/intensify/IntensifyMiddleBox";
import { IntensifyView } from "#modules/intensify/IntensifyView";
import { StrengthenPanel } from "#modules/intensify/StrengthenPanel";
import {
	BUTTONS_Y,
	DetailPanel,
	Forge,
	INNER_WIDTH,
	ListPanel,
	MiddlePanel,
	NoItem,
	TAB_SIZE,
} from "./parts";

/**
 * Three of these at -174, 0 and 174 span exactly INNER_WIDTH, with gaps of 18; a wider button
 * would break that row.
 */
const BUTTON = [156, 58] as const;

/**
 * ConfirmSide refers to the demote button by name, so renaming btn_one_key_down means changing it
 * there too. With a hold of 0, LongPress has no initial wait set before its interval of 0.2.
 */
const strengthening = (
	<StrengthenPanel name="equipment">
		<Change name="level" y={16} />
		<Change name="attribute" y={-32} />
		<Change name="soldiers" y={-80} />
		<NoteText name="cap" y={-128} />
		<GoodsLine name="cost" y={-186} />
		<CinnabarButton
			name="btn_one_key_down"
			text="降级"
			size={BUTTON}
			x={-174}
			y={BUTTONS_Y}
		/>
		<PatinaButton
			name="btn_one_key"
			text="一键强化"
			size={BUTTON}
			y={BUTTONS_Y}
		/>
		<GiltButton
			name="btn_intensify"
			text="强化"
			size={BUTTON}
			x={174}
			y={BUTTONS_Y}
			with={[
				<LongPress hold={0} interval={0.2} />,
				<ConfirmSide beside="btn_one_key_down" />,
			]}
		/>
	</StrengthenPanel>
);

/**
 * The group carries the name, so both choices can use the same inner names, "toggle" and "refund".
 */
const Demotion = ({
	name,
	text,
	y,
	isOn,
}: {
	name: string;
	text: string;
	y: number;
	/**
	 * Passed by the first choice alone, so that one is selected at the start.
	 */
	isOn?: boolean;
}) => (
	<Group y={y} name={name}>
		<Frame frame="well" size={[INNER_WIDTH, 80]} />
		<RadioButton
			name="toggle"
			text={text}
			size={[INNER_WIDTH - 32, 72]}
			isOn={isOn}
		/>
		<GoodsLine name="refund" explains={false} anchor={RIGHT} x={234} />
	</Group>
);

/**
 * The choices are 80 high and stand 90 apart, which leaves 10 between them.
 */
const demoting = (
	<DemotePanel name="demote" active={false}>
		<SectionTitle title="降级返还" size={[INNER_WIDTH, 34]} y={18} />
		<ToggleGroup name="choices">
			<Demotion name="tg_down" text="降低一级" y={-52} isOn />
			<Demotion name="tg_one_key_down" text="降至一级" y={-142} />
		</ToggleGroup>
		<ConfirmRow name="buttons" danger confirmText="降级" y={BUTTONS_Y} />
	</DemotePanel>
);

const Chance = ({
	name,
	metal,
	y,
}: {
	name: string;
	/**
	 * Colour of the bar: green for the chance of success, cinnabar for that of injury.
	 */
	metal: "green" | "cinnabar";
	y: number;
}) => (
	<Group name={name} y={y}>
		<ListText name="title" anchor={LEFT} x={-234} />
		<Bar name="chance" metal={metal} size={[320, 18]} x={86} />
	</Group>
);

/**
 * The seal and the offer take up the same space, so they are alternatives; cost and button are
 * grouped to be hidden in one step when the seal is shown.
 */
const flag = (
	<FlagUpgradePanel name="flag" active={false}>
		<Change name="level" y={16} />
		<Change name="attribute" y={-32} />
		<Chance name="success" metal="green" y={-84} />
		<Chance name="injure" metal="cinnabar" y={-124} />
		<Seal name="top" text="满级" stamped size={[100, 100]} y={-220} />
		<Group name="offer">
			<GoodsLine name="cost" y={-186} />
			<GiltButton name="btn_upgrade" text="强化" y={BUTTONS_Y} />
		</Group>
	</FlagUpgradePanel>
);

/**
 * Giving ListPanel children also shortens its list from 542 to 470, which makes room for these two
 * buttons.
 */
export default (
	<IntensifyView name="intensify_ui" size={TAB_SIZE}>
		<ListPanel moduleType={MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY} empty="暂无装备">
			<PatinaButton
				name="btn_wear_equipment"
				text="穿戴装备"
				size={BUTTON}
				x={-84}
				y={BUTTONS_Y}
			/>
			<PatinaButton
				name="btn_batch"
				text="批量强化"
				size={BUTTON}
				x={84}
				y={BUTTONS_Y}
			/>
		</ListPanel>
		<MiddlePanel with={[<IntensifyMiddleBox />]}>
			<Forge />
			{strengthening}
			{demoting}
			{flag}
			<NoItem />
		</MiddlePanel>
		<DetailPanel />
	</IntensifyView>
);
