/*
 * Shows a portrait beside two stacked sections of bonuses, one named chosen and one named all,
 * built from the same parts.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Facts } from "#look/facts";
import { NoteText } from "#look/texts";
import { PopupWindow, SectionTitle } from "#look/windows";
import { CollectionGeneralAdditionUI } from "#modules/general/collect/CollectionGeneralAdditionUI";

/**
 * The facts and the text for no bonuses overlap, so one must be hidden. Props follow the default x
 * of 140, so a caller can move a section; two columns of 220 fit the 444 wide title.
 */
const Section = ({ title, ...props }: NodeProps & { title: string }) => (
	<Group x={140} {...props}>
		<SectionTitle title={title} size={[444, 34]} />
		<Facts rows={3} columns={2} cell={[220, 38]} y={-84} />
		<NoteText name="none" text="没有加成" fontSize={20} y={-70} />
	</Group>
);

export default (
	<CollectionGeneralAdditionUI name="CollectionGeneralAdditionUI">
		<PopupWindow title="#16034#" size={[800, 480]}>
			<GeneralPortrait name="portrait" size={[256, 350]} x={-232} y={-22} />
			<Section name="chosen" title="#16035#" y={138} />
			<Section name="all" title="#16036#" y={-44} />
		</PopupWindow>
	</CollectionGeneralAdditionUI>
);
