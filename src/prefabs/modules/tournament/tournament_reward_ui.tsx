/*
 * Lays out a tabbed reward dialog that starts inactive and fills its parent. The tabs stand at the
 * top in place of a window title, the records take the middle, and three texts form the foot.
 * TournamentRewardView drives the whole, and each record is built from the row below.
 */
import { Countdown } from "#core/look/Countdown";
import { RankMark } from "#core/look/RankMark";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { GiltButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { fill, LEFT, RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import { BodyText, NoteText, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import {
	TournamentDrawRewardItemView,
	TournamentRewardView,
} from "#modules/tournament/TournamentRewardView";
import { Records } from "../contest/parts";

/**
 * The button, the seal and the note are all centred at x 340, as they stand for different states
 * of one reward. Showing two at once would draw them over each other.
 */
const row = (
	<TournamentDrawRewardItemView size={[844, 88]} with={[<RowFrame />]}>
		<ValueText name="title" anchor={LEFT} x={-400} />
		<RankMark name="medal" x={-366} />
		<GoodsCells name="rewards" hug="both" anchor={LEFT} x={-150} />
		<GiltButton name="draw" text="领取" size={[120, 46]} x={340} />
		<Seal name="drawn" text="已领" stamped size={[60, 60]} x={340} />
		<NoteText name="unreached" text="未达成" fontSize={20} x={340} />
	</TournamentDrawRewardItemView>
);

export default (
	<TournamentRewardView name="rewards" active={false} with={[fill]}>
		<PopupWindow size={[940, 640]}>
			<Tabs texts={["比赛", "段位", "排名"]} size={[844, 46]} y={214} />
			<Countdown name="time" anchor={RIGHT} x={420} y={214} />
			<Records size={[868, 424]} y={-28} row={row} />
			<BodyText name="rank" fontSize={24} anchor={LEFT} x={-410} y={-272} />
			<BodyText name="points" fontSize={24} y={-272} />
			<BodyText name="best" fontSize={24} anchor={RIGHT} x={410} y={-272} />
		</PopupWindow>
	</TournamentRewardView>
);
