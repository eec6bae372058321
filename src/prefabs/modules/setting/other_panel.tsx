/*
 * Builds a column of titled switches from one table, each row named after its setting key.
 */
import { SettingOpTypeEnum as Key } from "#core/enum/SettingEnum";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Switch } from "#look/fields";
import { LEFT } from "#look/places";
import { ListText, NoteText } from "#look/texts";
import { SettingOtherView } from "#modules/setting/SettingOtherView";

const ROW = [692, 56] as const;

/**
 * Table order is screen order. A key serves as the row's node name, so it should appear only once.
 */
const switches: readonly (readonly [key: Key, text: string, note: string])[] = [
	[Key.SCREEN_KEEP_OPEN, "屏幕常亮", "游戏时不自动熄屏"],
	[Key.SKIP_BATTLE_REPORT, "跳过战斗", "出战后直接看结果"],
	[Key.PUSH_MESSAGE, "消息推送", "离开游戏后仍有提醒"],
	[Key.LOCK_MAIN_CITY, "", "锁定后主城不能升级"],
	[Key.HIDE_VIP_LVL, "隐藏VIP等级", "主城中不显示VIP等级"],
	[Key.CAMERA_SCALE_MIN, "地图近景", "进入地图时拉近画面"],
	[Key.RIGHT_ON_RIGHT, "确定按钮在右", "弹窗中确定与取消对调"],
];

/**
 * Seven rows of 56, six gaps of 5 and 8 of padding at both ends take 438 of the 440, so an eighth
 * row needs a smaller height.
 */
export default (
	<SettingOtherView
		name="other_panel"
		size={[740, 440]}
		with={[<Layout direction="column" gap={5} padding={8} />]}
	>
		{switches.map(([key, text, note]) => (
			<Group name={key} size={ROW} with={[<Frame frame="row" />]}>
				<ListText name="name" text={text} x={-320} anchor={LEFT} />
				<NoteText text={note} x={-130} anchor={LEFT} />
				<Switch name="toggle" size={[110, 56]} x={290} />
			</Group>
		))}
	</SettingOtherView>
);
