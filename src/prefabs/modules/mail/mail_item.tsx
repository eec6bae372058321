/*
 * Builds one row of the mail list from layers that are switched by state.
 */
import { Frame } from "#core/look/Frame";
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";
import { ListText, NoteText } from "#look/texts";
import { MailItem } from "#modules/mail/MailItem";

const SIZE = [396, 74] as const;

/**
 * The three backgrounds have the same size and place: a faded one, a full one and the selected
 * one, which starts inactive. The icons msg and read_status also share x -164, so a state has to
 * switch icon and background together.
 */
export default (
	<MailItem name="mail_item" size={SIZE}>
		<Frame name="read_bg" frame="row" size={SIZE} opacity={150} />
		<Frame name="bg" frame="row" size={SIZE} />
		<Frame name="d604" frame="row_selected" size={SIZE} active={false} />
		<Sprite name="msg" path="images/MenuIcon/mail" size={[40, 40]} x={-164} />
		<Sprite
			name="read_status"
			path="images/MenuIcon/letter"
			size={[36, 36]}
			x={-164}
			opacity={120}
		/>
		<ListText name="title" x={-132} y={14} anchor={LEFT} fontSize={21} />
		<NoteText name="time" x={-132} y={-17} anchor={LEFT} fontSize={17} />
		<Sprite name="reward" path="images/MenuIcon/gift" size={[38, 38]} x={166} />
	</MailItem>
);
