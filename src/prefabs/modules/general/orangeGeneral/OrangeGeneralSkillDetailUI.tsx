/*
 * Lays out a popup about one skill: its cell on a gold stand, captioned lines for soldier kinds
 * and source, then a description, a button and a tip. The tree is built once when the module
 * loads, so the description and source start without text.
 */
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { HelpButton } from "#look/buttons";
import { Stand } from "#look/facts";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, ValueText } from "#look/texts";
import { Popup, SectionTitle, Well } from "#look/windows";
import { OrangeGeneralSkillDetailView } from "#modules/general/soul_seal/OrangeGeneralSkillDetailView";
import { SkillCell } from "../com/skillParts";
import { SoldierTypes } from "./parts";

/**
 * The caption starts 14 units inside the left edge (282 - 268), and values anchored right at x 268
 * mirror it.
 */
const Line = ({ title, children, ...props }: NodeProps & { title: string }) => (
	<Well size={[564, 46]} {...props}>
		<NoteText text={title} fontSize={20} anchor={LEFT} x={-268} />
		{children}
	</Well>
);

/**
 * In arms, the soldier pictures and the 全兵种 text share one spot and would overlap if shown
 * together. The button and the tip start inactive.
 */
export default (
	<OrangeGeneralSkillDetailView name="OrangeGeneralSkillDetailUI">
		<Popup title="#20120#" gap={14}>
			<Stand cloth="gold" size={[564, 190]}>
				<SkillCell side={110} y={20} />
				<HelpButton x={246} y={60} />
			</Stand>
			<Line name="arms" title="#20121#">
				<SoldierTypes anchor={RIGHT} x={268} />
				<ValueText name="all" text="全兵种" anchor={RIGHT} x={268} />
			</Line>
			<Line name="source" title="#20122#">
				<ValueText name="names" anchor={RIGHT} x={268} />
			</Line>
			<SectionTitle title="#20123#" size={[564, 34]} />
			<RichText name="desc" fontSize={22} color={colors.body} maxWidth={548} />
			<PushButton name="btnWear" size={[200, 60]} active={false} />
			<BodyText name="tip" color={colors.shortage} active={false} />
		</Popup>
	</OrangeGeneralSkillDetailView>
);
