/*
 * Explains the seven star event in a popup: its time, the rules and the chests that progress
 * opens.
 */
import { colors } from "#core/look/colors";
import { ShortList } from "#core/look/ShortList";
import { RichText } from "#engine/RichText";
import { ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { SevenStarBoxDescView } from "#modules/colorful_activity/SevenStarBoxDescView";
import { chestRow } from "./sevenStars";

/**
 * The chest list is given a height of 0; its step of 102 and limit of three rows govern it
 * instead.
 */
export default (
	<SevenStarBoxDescView name="SevenStarBoxDescUI">
		<Popup title="活动说明" width={930}>
			<ValueText name="time" />
			<RichText
				text="每次抽取消耗一把钥匙，随机获得一个位置的奖励；带“换”字的位置可以更换奖励。抽取会积累进度，进度达到下列数值即可开启宝箱。"
				fontSize={22}
				color={colors.body}
				maxWidth={830}
			/>
			<ShortList
				name="chests"
				row={chestRow}
				columns={3}
				gap={6}
				step={102}
				mostRows={3}
				size={[836, 0]}
			/>
		</Popup>
	</SevenStarBoxDescView>
);
