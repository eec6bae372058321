/*
 * Lays out the window of timed red bags under RedBagPopView. A horizontal list repeats one bag
 * cell, whose named parts cover the states of a bag: ready to grab, received, sold out and waiting
 * for its start. A closing note and a button for the rules stand below the list.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { BodyText, PartTitle, SceneText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { RedBagInfoItem } from "#modules/red_bag/RedBagInfoItem";
import { RedBagPopView } from "#modules/red_bag/RedBagPopView";

/**
 * Used for the cell and its picture, so the picture fills the cell.
 */
const BAG = [200, 300] as const;
/**
 * The common height of the four state nodes, so changing this one number moves them together.
 */
const STATE = -62;

/**
 * btn_get, sp0, sp1 and downCDNode lie on one spot and none starts inactive, so RedBagInfoItem has
 * to leave just one of them visible.
 */
const bag = (
	<RedBagInfoItem size={BAG}>
		<Sprite name="bag" path="images/modules/gifts/red_bag" size={BAG} />
		<Frame frame="chip" size={[160, 42]} y={112} />
		<PartTitle name="tip2" room={140} y={112} />
		<Sprite name="icon" size={[56, 56]} y={38} />
		<GiltButton name="btn_get" text="抢" size={[140, 56]} y={STATE} />
		<Group name="sp0" y={STATE}>
			<SceneText name="lb_reward" fontSize={28} color={colors.gain} y={26} />
			<SceneText text="已领取" y={-10} />
		</Group>
		<Seal name="sp1" text="抢完" stamped size={[76, 76]} y={STATE + 8} />
		<Group name="downCDNode" y={STATE}>
			<SceneText text="距开抢" fontSize={18} outline={0} y={26} />
			<Countdown name="lbDes" fontSize={26} color={colors.title} y={-6} />
		</Group>
		<SceneText name="left" y={-120} />
	</RedBagInfoItem>
);

/**
 * Five bags of 200 with four gaps of 14 take 1056 of the 1058, so a sixth has to be scrolled to.
 */
export default (
	<RedBagPopView name="RedBagPopUI">
		<PopupWindow title="时辰红包" size={[1134, 490]}>
			<DataScrollList
				name="list"
				row={bag}
				horizontal
				vertical={false}
				size={[1058, 304]}
				gap={14}
				y={4}
			/>
			<BodyText
				name="over"
				text="今日的红包已抢完，明日再来吧"
				y={-192}
				active={false}
			/>
			<PatinaButton
				name="btn_desc"
				text="说明"
				size={[100, 44]}
				x={468}
				y={-192}
			/>
		</PopupWindow>
	</RedBagPopView>
);
