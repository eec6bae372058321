/*
 * Lays out the tab for upgrading stamps. The list on the left offers the stamps; the panel on the
 * right compares the picked one before and after the upgrade, with the pay button below. Both
 * sides of the comparison come from `Box`, so they stay alike.
 */
import { PayButton } from "#core/common/PayButton";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { Stand, type StandProps } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { Arrow } from "#look/marks";
import { LEFT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle, Well } from "#look/windows";
import { CompanyStampItem } from "#modules/company/CompanyStampItem";
import { CompanyUpgradeView } from "#modules/company/CompanyUpgradeView";
import { BUTTONS_Y, TAB_SIZE } from "../intensify/parts";

/**
 * Its width of 380 returns in the heading and the well of `Box`.
 */
const STAND = [380, 290] as const;

/**
 * The texts start 13 after the cell and end at 160, which leaves 14 to the row's edge.
 */
const row = (
	<CompanyStampItem size={[348, 84]} with={[<RowFrame />]}>
		<ItemCell name="cell" size={[68, 68]} x={-131} />
		<ValueText name="name" room={244} anchor={LEFT} x={-84} y={16} />
		<NoteText name="place" room={244} anchor={LEFT} x={-84} y={-16} />
	</CompanyStampItem>
);

/**
 * One side of the comparison. The height of 88 comes before the props, so a caller can override
 * it. The attribute text comes after the well because it lies on it.
 */
const Box = ({
	title,
	cloth,
	...props
}: NodeProps & { title: string; cloth: StandProps["cloth"] }) => (
	<Group y={88} {...props}>
		<SectionTitle title={title} size={[380, 34]} y={180} />
		<Stand cloth={cloth} size={STAND} />
		<ItemCell name="cell" size={[140, 140]} y={26} />
		<ValueText name="name" fontSize={26} outline={3} y={-104} />
		<Well size={[380, 60]} y={-186} />
		<RichText name="attribute" fontSize={26} color={colors.title} y={-186} />
	</Group>
);

/**
 * The flash has to cover the cell of the left box: its x is that box's, and its y of 114 is the
 * box's 88 plus the cell's 26. Whoever moves either must move the flash, too. The boxes leave 112
 * between them for the arrow.
 */
export default (
	<CompanyUpgradeView name="CompanyUpgradeUI" size={TAB_SIZE}>
		<Panel name="stamps" size={[380, 602]} x={-465}>
			<PartTitle text="铭文" anchor={LEFT} x={-170} y={274} />
			<PickList
				name="list"
				row={row}
				gap={6}
				padding={4}
				size={[372, 542]}
				y={-20}
			>
				<ScrollBar />
			</PickList>
			<EmptyState name="empty" text="暂无可升级的铭文" active={false} />
		</Panel>
		<Panel name="work" size={[920, 602]} x={195}>
			<Box name="before" title="当前" cloth="goods" x={-246} />
			<Arrow y={100} scale={2} />
			<Box name="after" title="升级后" cloth="gold" x={246} />
			<Flash name="flash" x={-246} y={114} scale={1.3} />
			<PayButton name="btnStripe" text="升级" y={BUTTONS_Y + 8} />
		</Panel>
	</CompanyUpgradeView>
);
