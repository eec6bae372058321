/*
 * Lays out the legion's technologies as a list in two columns, each entry with an icon, its texts
 * and an upgrade button, plus a notice for players without a legion.
 */
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { EmptyState } from "#look/things";
import { TabBody } from "#look/windows";
import { LegionTechItem } from "#modules/new_world/legion/LegionTechItem";
import { LegionTechnologyView } from "#modules/new_world/legion/LegionTechnologyView";

/**
 * The props are spread last so that a caller can override the defaults. The lb_need line relies on
 * this to anchor at the right instead.
 */
const Line = (props: NodeProps & Fields<RichText>) => (
	<RichText
		fontSize={20}
		color={colors.body}
		anchor={LEFT}
		x={-168}
		{...props}
	/>
);

/**
 * The icon ends at -188, 20 before the texts begin. The button's right edge, 228 + 70, meets
 * lb_need at 298. Two entries and their gap take 1290 of the list's 1310.
 */
const technology = (
	<LegionTechItem size={[640, 192]} with={[<Frame frame="panel" />]}>
		<Sprite name="sp_icon" size={[116, 116]} x={-246} />
		<Flash name="flash" x={-246} />
		<Line name="lb_lv" fontSize={26} color={colors.heading} y={60} />
		<Line name="lb_desc" color={colors.quiet} y={20} />
		<Line name="lb_process" y={-22} />
		<Line name="lb_next" y={-58} />
		<Line name="lb_need" anchor={RIGHT} x={298} y={-4} />
		<PatinaButton name="btn" text="升级" size={[140, 52]} x={228} y={-54} />
	</LegionTechItem>
);

export default (
	<LegionTechnologyView name="legion_technology_ui">
		<TabBody>
			<RecyclingList
				name="list"
				size={[1310, 602]}
				columns={2}
				gap={10}
				padding={2}
				row={technology}
			>
				<ScrollBar />
			</RecyclingList>
			<EmptyState
				name="none"
				text="您尚未加入军团"
				picture="images/MenuIcon/legion"
			/>
		</TabBody>
	</LegionTechnologyView>
);
