/*
 * Lays out the settings for automatic awakening: how many runs, which events to accept, two extra
 * choices, then the price and the confirming buttons. The highest number of runs comes from the
 * shared config, so it follows the progress rules.
 */
import { RunPrice } from "#core/common/RunPrice";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Group } from "#engine/Group";
import { ToggleGroup } from "#engine/ToggleGroup";
import { CheckBox, NumberField, RadioButton } from "#look/fields";
import { Painting } from "#look/painting";
import { LEFT } from "#look/places";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { ChildAwakeAutoUI } from "#modules/child/awakening/ChildAwakeAutoUI";

/**
 * Both values come from the config, so the field's limit needs no edit here when they change.
 */
const { CHILD_AWAKE_MAX_PROGRESS, CHILD_AWAKE_PER_VALUE } = CommonConfig;
/**
 * Number of steps that fill the progress; a maximum of 100 at 5 each would give 20. The quotient
 * is not rounded.
 */
const MOST = CHILD_AWAKE_MAX_PROGRESS / CHILD_AWAKE_PER_VALUE;
/** By `CHILD_AUTO_AWAKE_TYPE`. */
const FILTERS = [
	[1, "任意事件"],
	[3, "蓝色及以上"],
	[2, "紫色及以上"],
] as const;

/**
 * Only the first filter starts on, since `!i` is true just for index 0. Node names carry the
 * filter's value, not its position: the middle button is `filter3`.
 */
export default (
	<ChildAwakeAutoUI name="ChildAwakeAutoUI">
		<Popup title="自动觉醒" width={640}>
			<Group size={[560, 144]}>
				{[2, 4, 6].map((kind, i) => (
					<Painting
						path={`images/Child/event_${kind}`}
						size={[180, 144]}
						x={(i - 1) * 190}
					/>
				))}
			</Group>
			<Group size={[560, 50]}>
				<BodyText text="觉醒次数" x={-264} anchor={LEFT} />
				<NumberField name="num" size={[240, 46]} x={140} min={1} max={MOST} />
			</Group>
			<ToggleGroup size={[560, 44]}>
				{FILTERS.map(([filter, text], i) => (
					<RadioButton
						name={`filter${filter}`}
						text={text}
						size={[180, 44]}
						x={(i - 1) * 186}
						isOn={!i}
					/>
				))}
			</ToggleGroup>
			<Group size={[560, 44]}>
				<CheckBox
					name="isSpeEvent"
					text="遇奇遇则触发"
					size={[260, 44]}
					x={-146}
				/>
				<CheckBox
					name="isSpeSkill"
					text="遇新技能则研习"
					size={[260, 44]}
					x={134}
				/>
			</Group>
			<RunPrice name="price" maxWidth={560} />
			<ConfirmRow name="buttons" />
		</Popup>
	</ChildAwakeAutoUI>
);
