/*
 * Lays out the meeting with a rival player, whose strength is set against one's own before the
 * fight is accepted or refused. The window isn't closable, so the answer has to come from one of
 * the two buttons.
 */
import { ConfirmSide } from "#core/look/ConfirmSide";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Column, Fact } from "#look/facts";
import { Painting } from "#look/painting";
import { NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { MeetPlayer } from "#modules/ancient_city/MeetPlayer";

/**
 * ConfirmSide finds the other button by its name, so renaming btn_refuse means changing beside as
 * well.
 */
export default (
	<MeetPlayer name="meet_player">
		<PopupWindow title="狭路相逢" size={[680, 430]} closable={false}>
			<Painting
				path="images/General/ancient_rival"
				size={[216, 216]}
				x={-194}
				y={22}
			/>
			<Column name="facts" gap={10} x={122} y={128}>
				<Fact name="name" title="来者" width={356} />
				<Fact name="level" title="等级" width={356} />
				<Fact name="power" title="对方战力" width={356} />
				<Fact name="own" title="我方战力" width={356} />
			</Column>
			<NoteText text="战胜可夺得玉石，战败则会遗失" x={122} y={-68} />
			<PatinaButton name="btn_refuse" text="避战" x={-140} y={-150} />
			<GiltButton
				name="btn_accept"
				text="应战"
				x={140}
				y={-150}
				with={[<ConfirmSide beside="btn_refuse" />]}
			/>
		</PopupWindow>
	</MeetPlayer>
);
