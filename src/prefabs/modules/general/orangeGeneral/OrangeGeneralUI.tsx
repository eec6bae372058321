/*
 * Lays out a tab body in three columns: a list of heads, a middle panel for the chosen soul seal
 * with its worn skill and step buttons, and a right panel comparing current and next gains. The
 * pieces drawn elsewhere too (stand, gains, skill button) come from ./parts. Several nodes in the
 * middle panel occupy the same place, so they serve as alternatives and not as a stack.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { PayButton } from "#core/common/PayButton";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { PickList } from "#core/look/PickList";
import { RedPoint } from "#core/look/RedPoint";
import { Seal } from "#core/look/Seal";
import { Stars } from "#core/look/Stars";
import { Button } from "#engine/Button";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton } from "#look/buttons";
import { BodyText, NoteText, SceneText } from "#look/texts";
import { Panel, TabBody, Well } from "#look/windows";
import { GeneralSoulSealHeadItem } from "#modules/general/soul_seal/GeneralSoulSealHeadItem";
import { OrangeGeneralInfoLeftPanel } from "#modules/general/soul_seal/OrangeGeneralInfoLeftPanel";
import { OrangeGeneralVIew } from "#modules/general/soul_seal/OrangeGeneralVIew";
import { HeadsPanel } from "../com/heads";
import { SkillCell } from "../com/skillParts";
import { Gains, OwnSkill, SoulSealStand } from "./parts";

/**
 * Row template handed to HeadsPanel. The name hangs 60 below the head's centre, which itself is
 * raised by 12, so it lands at -48, still inside the row's lower edge at -58.
 */
const head = (
	<GeneralSoulSealHeadItem size={[100, 116]}>
		<GeneralHead name="head" size={[84, 84]} y={12}>
			<NoteText name="name" room={98} y={-60} />
		</GeneralHead>
		<Frame name="selected" frame="cell_selected" size={[84, 84]} y={12} />
		<Seal name="awake" text="魂" size={[28, 28]} x={26} y={-14} />
		<RedPoint name="redPoint" x={38} y={48} />
	</GeneralSoulSealHeadItem>
);

/**
 * At y -116 the worn button and the sleeps note coincide, and near -240 so do btnStep, btnBreak
 * and the full seal. Inside worn, the skill cell, the plus and the unfit cover all sit at x -178.
 * Showing two from one such set makes them overlap. The left panel ends at x 181 and the right one
 * begins at 191, so widening either eats the gap of 10.
 */
export default (
	<OrangeGeneralVIew name="OrangeGeneralUI">
		<TabBody>
			<HeadsPanel list={PickList} row={head} />
			<Panel
				name="left"
				size={[476, 602]}
				x={-57}
				with={[<OrangeGeneralInfoLeftPanel />]}
			>
				<SoulSealStand size={[452, 350]} y={114}>
					<Stars name="stars" y={-92} />
					<Flash name="flash" y={44} />
				</SoulSealStand>
				<Button
					name="worn"
					size={[452, 92]}
					y={-116}
					with={[<Frame frame="row" />]}
				>
					<SkillCell side={76} beside x={-178} />
					<Frame name="add" frame="round_plus" x={-178} />
					<Frame name="unfit" frame="cell_taken" size={[76, 76]} x={-178}>
						<SceneText text={"兵种\n不符"} color={colors.shortage} />
					</Frame>
					<PatinaButton name="btnChange" size={[100, 40]} x={160} />
				</Button>
				<NoteText
					name="sleeps"
					text="魂印尚在沉睡，以魂玉激活"
					fontSize={22}
					y={-116}
				/>
				<RichText
					name="tips"
					fontSize={22}
					color={colors.body}
					maxWidth={440}
					y={-176}
				/>
				<PayButton name="btnStep" y={-252} />
				<GiltButton name="btnBreak" text="突破" y={-232} />
				<Seal name="full" text="已满级" stamped size={[104, 104]} y={-230} />
			</Panel>
			<Panel name="right" size={[464, 602]} x={423}>
				<Gains name="current" title="#7307#" color={colors.title} y={274} />
				<Gains name="next" title="#1774#" y={68} />
				<OwnSkill y={-176} />
				<Well size={[440, 56]} y={-261} />
				<BodyText name="desc" room={420} y={-261} />
			</Panel>
		</TabBody>
	</OrangeGeneralVIew>
);
