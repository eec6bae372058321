/*
 * Lays out the weapon tab in three parts: a panel of heads to choose from, the weapon's details,
 * and a panel of actions. The action panel shows the general who is concerned, two skill switches,
 * and beneath them the means to raise the weapon. That lower area holds several alternatives
 * stacked on one another, and the layout itself does not choose between them. The details reuse
 * the same info box as the weapon popup.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { PayButton } from "#core/common/PayButton";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { Stand } from "#look/facts";
import { LEFT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { Panel, TabBody, Well } from "#look/windows";
import { GeneralWeaponUI } from "#modules/general/weapon/GeneralWeaponUI";
import head from "../com/GeneralWeaponHeadItem";
import { HeadsPanel } from "../com/heads";
import { SkillSwitch } from "../com/skillParts";
import { WeaponInfo } from "./weaponInfoBox";

/**
 * The Button makes the whole row pressable, and the plus frame is just a picture on it. Since the
 * component list is set after the caller's props, a caller can move or name the row but not take
 * away its button.
 */
const DrawingRow = (props: NodeProps) => (
	<Well size={[406, 46]} {...props} with={[<Button />]}>
		<ListText name="name" room={230} anchor={LEFT} x={-190} />
		<GoodsLine name="cost" explains={false} x={56} anchor={LEFT} />
		<Frame frame="round_plus" size={[30, 30]} x={180} />
	</Well>
);

/**
 * The missing-hero text and the full-level seal share y -196, and the rank and level buttons share
 * y -252, so just one of the four states should be visible at once. The two drawing rows belong to
 * the rank group and vanish with it. The info box is scaled by 1.02 to 480 * 1.02 = 489.6 wide,
 * which still fits the panel's 510.
 */
export default (
	<GeneralWeaponUI name="GeneralWeaponUI">
		<TabBody>
			<HeadsPanel list={RecyclingList} row={head} />
			<Panel name="weapon" size={[510, 602]} x={-40}>
				<WeaponInfo scale={1.02} y={18} />
				<Flash name="flash" y={178} />
			</Panel>
			<Panel name="act" size={[430, 602]} x={440}>
				<Stand cloth="silver" size={[406, 200]} y={189}>
					<GeneralHead name="head" size={[124, 124]} y={20}>
						<ValueText name="name" fontSize={26} outline={3} y={-86} />
					</GeneralHead>
				</Stand>
				<SkillSwitch name="skill1" width={406} y={37} />
				<SkillSwitch name="skill2" width={406} y={-53} />
				<RichText
					name="noHero"
					fontSize={22}
					color={colors.shortage}
					maxWidth={400}
					y={-196}
				/>
				<Seal name="full" text="已满级" stamped size={[110, 110]} y={-196} />
				<Group name="rank">
					<DrawingRow name="own" y={-128} />
					<DrawingRow name="universal" y={-180} />
					<GiltButton name="btnRank" y={-252} />
				</Group>
				<PayButton name="btnLevel" text="#7504#" y={-252}>
					<NoteText text="#7317#" fontSize={20} y={92} />
				</PayButton>
			</Panel>
		</TabBody>
	</GeneralWeaponUI>
);
