/*
 * Lays out the window that passes one general's place to another. Two copies of the same side
 * panel, "source" and "heir", face each other across an arrow, and the refund well below shows its
 * hint until it has materials to list. The confirm button starts with isReady false, as neither
 * side has a general yet.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { GiltButton, HelpButton, PatinaButton } from "#look/buttons";
import { Arrow } from "#look/marks";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { Panel, PopupWindow, SectionTitle } from "#look/windows";
import { UseInheritTokenView } from "#modules/store/inherit/UseInheritTokenView";
import { RefundWell } from "../refund";

/**
 * The props are spread last, so a caller's x or y replaces the default. The name label is a child
 * of the head and its x counts from there: -144 + 80 = -64, in line with the title and level,
 * which hang on the panel itself.
 */
const Side = ({ title, ...props }: NodeProps & { title: string }) => (
	<Panel size={[440, 150]} y={158} {...props}>
		<GeneralHead name="head" size={[120, 120]} x={-144}>
			<Sprite path="images/MenuIcon/general" size={[64, 64]} opacity={80} />
			<ValueText
				name="name"
				text="未选择"
				fontSize={28}
				room={150}
				anchor={LEFT}
				x={80}
			/>
		</GeneralHead>
		<NoteText text={title} fontSize={20} anchor={LEFT} x={-64} y={42} />
		<ListText name="level" anchor={LEFT} x={-64} y={-40} />
		<PatinaButton name="choose" text="选择" size={[110, 56]} x={150} />
	</Panel>
);

export default (
	<UseInheritTokenView name="use_inherit_token_view">
		<PopupWindow title="武将传承" size={[1040, 630]}>
			<Side name="source" title="传承武将" x={-262} />
			<Arrow y={158} scale={1.8} />
			<Side name="heir" title="继任武将" x={262} />
			<SectionTitle title="返还材料" size={[300, 34]} x={-332} y={52} />
			<NoteText name="rate" fontSize={20} anchor={RIGHT} x={478} y={52} />
			<RefundWell hint="选定两位武将后显示返还的材料" y={-84} />
			<GiltButton name="inherit" text="传承" y={-250} isReady={false} />
			<HelpButton name="notice" x={160} y={-250} />
		</PopupWindow>
	</UseInheritTokenView>
);
