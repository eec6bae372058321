/*
 * Lays out one selectable row with a head, a name and a note. The window for choosing a general
 * uses it as its list row as well.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { Frame } from "#core/look/Frame";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { SoldierSkinBoxItemView } from "#modules/store/SoldierSkinBoxItemView";

/**
 * Shared by the root and both frames, so that the selected frame covers exactly the same area as
 * the normal one.
 */
const ROW = [226, 76] as const;

export default (
	<SoldierSkinBoxItemView name="skin_item_ui" size={ROW}>
		<Frame name="normal" frame="row" size={ROW} />
		<Frame name="selected" frame="row_selected" size={ROW} active={false} />
		<GeneralHead name="head" size={[62, 62]} x={-74} />
		<ValueText name="name" anchor={LEFT} x={-32} room={136} />
		<NoteText name="note" anchor={LEFT} x={-32} y={-16} />
	</SoldierSkinBoxItemView>
);
