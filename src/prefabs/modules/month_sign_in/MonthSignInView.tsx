/*
 * Lays out the monthly sign-in: a grid of days and, at the foot, the buttons or the note that
 * today is done. Those three start inactive, so none shows before its state is known.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import { GiltButton, PatinaButton } from "#look/buttons";
import { BodyText, NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { MonthSignInItem } from "#modules/month_sign_in/MonthSignInItem";
import { MonthSignInView } from "#modules/month_sign_in/MonthSignInView";

const DAY = [88, 128] as const;
/**
 * One height for both buttons and the note, which lies in the middle between them.
 */
const FOOT = -256;

const day = (
	<MonthSignInItem size={DAY} with={[<Frame frame="row" />]}>
		<Frame name="border" frame="row_selected" size={DAY} active={false} />
		<NoteText name="day" y={50} />
		<GoodsItem name="goods" size={[72, 72]} />
		<NoteText name="vip" fontSize={17} color={colors.body} room={84} y={-49} />
	</MonthSignInItem>
);

/**
 * Eleven days of 88 with gaps of 4 take exactly the 1008 of the list, and three lines take 392 of
 * the 394, so a month of 31 days fits.
 */
export default (
	<MonthSignInView name="MonthSignInView">
		<PopupWindow title="签到" size={[1090, 620]}>
			<BodyText name="lb_tips" y={220} />
			<DataScrollList
				name="list"
				row={day}
				columns={11}
				size={[1008, 394]}
				gap={4}
				y={-4}
			/>
			<PatinaButton name="btn_signin_before" x={-140} y={FOOT} active={false} />
			<GiltButton
				name="btn_signin"
				text="签到"
				x={140}
				y={FOOT}
				active={false}
			/>
			<NoteText
				name="signed"
				text="今日已签到"
				fontSize={22}
				y={FOOT}
				active={false}
			/>
		</PopupWindow>
	</MonthSignInView>
);
