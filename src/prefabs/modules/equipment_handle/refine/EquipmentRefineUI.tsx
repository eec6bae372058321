/*
 * Lays out the refining tab on the same three-column frame as casting. The middle panel shows two
 * attribute rows with a current and an offered value, and two button groups at the same height:
 * roll, with the cost and the refine button, and choice, with keep and replace. As they overlap,
 * one of them has to be hidden at a time.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { colors } from "#core/look/colors";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { GiltButton, HelpButton, PatinaButton } from "#look/buttons";
import { Arrow } from "#look/marks";
import { LEFT } from "#look/places";
import { BodyText, ValueText } from "#look/texts";
import { Well } from "#look/windows";
import { EquipmentRefineUI } from "#modules/equipment/EquipmentRefineUI";
import {
	BUTTONS_Y,
	DetailPanel,
	Forge,
	INNER_WIDTH,
	ListPanel,
	MiddlePanel,
	NoItem,
	TAB_SIZE,
} from "../../intensify/parts";

/**
 * One picture serves both lock states; the open one is drawn at opacity 60.
 */
const PADLOCK = "images/MenuIcon/locked";

/**
 * The lock and unlock sprites lie on top of each other inside the mark button. The arrow and the
 * next value are grouped as offer, so they can be hidden together while the current value stays.
 */
const Attribute = ({ name, y }: { name: string; y: number }) => (
	<Well name={name} size={[INNER_WIDTH, 64]} y={y}>
		<Button name="mark" size={[64, 64]} x={-224}>
			<Sprite name="lock" path={PADLOCK} size={[36, 36]} />
			<Sprite name="unlock" path={PADLOCK} size={[36, 36]} opacity={60} />
		</Button>
		<ValueText name="now" fontSize={20} room={196} anchor={LEFT} x={-194} />
		<Group name="offer">
			<Arrow x={22} />
			<ValueText
				name="next"
				color={colors.gain}
				fontSize={20}
				room={200}
				anchor={LEFT}
				x={44}
			/>
		</Group>
	</Well>
);

/**
 * The tip covers 37 down to -97, exactly the span of the two attribute rows with their gap of 6,
 * so it can stand in for them.
 */
export default (
	<EquipmentRefineUI name="EquipmentRefineUI" size={TAB_SIZE}>
		<ListPanel
			moduleType={MOUDLE_TYPE.MODULE_EQUIP_REFINE}
			empty="暂无强化至130级的装备"
		/>
		<MiddlePanel name="nodeRefine">
			<Forge />
			<HelpButton name="btnTipHelp" x={218} y={252} />
			<Group name="contentBox">
				<Well name="tip1" size={[INNER_WIDTH, 134]} y={-30}>
					<BodyText text="#11045#" />
				</Well>
				<Attribute name="attribute1" y={5} />
				<Attribute name="attribute2" y={-65} />
				<PatinaButton name="btnHelp" text="#11046#" size={[220, 40]} y={-130} />
				<Group name="roll">
					<GoodsLine name="nodeCost" y={-190} />
					<GiltButton name="btnRefin" text="#11043#" y={BUTTONS_Y} />
				</Group>
				<Group name="choice" y={BUTTONS_Y}>
					<PatinaButton name="btnKeep" text="#11047#" x={-130} />
					<GiltButton name="btnReplace" text="#11048#" x={130} />
				</Group>
			</Group>
			<NoItem />
		</MiddlePanel>
		<DetailPanel />
	</EquipmentRefineUI>
);
