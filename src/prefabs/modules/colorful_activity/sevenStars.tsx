/*
 * Builds a screen with a ring of ten slots on the left and a column of reward chests on the right.
 * SevenStars holds all that the two variants share, and the caller passes boxRing or wheelRing as
 * its ring. Both rings carry a boxBtn and the slots group under the same names, while effNode
 * exists in the wheel alone. The ring group sits at x -153 like the painting behind it, so moving
 * one means moving the other.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { Element } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { GoodsCells } from "#look/goods";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { SceneText, ValueText, WindowTitle } from "#look/texts";
import { Chip } from "#look/things";
import { Panel, SectionTitle } from "#look/windows";
import { SevenStarBoxChestItem } from "#modules/colorful_activity/SevenStarBoxChestItem";
import { SevenStarBoxPanel } from "#modules/colorful_activity/SevenStarBoxPanel";

/**
 * Sets both the spacing, 360 / 10 = 36 degrees, and the node names slot0 to slot9.
 */
const SLOTS = 10;
const KEY = "images/Item/key";

/**
 * The button spans x 64 to 132 and the seal 75 to 129, so they cover each other when both are
 * active.
 */
export const chestRow = (
	<SevenStarBoxChestItem size={[274, 96]} with={[<RowFrame />]}>
		<Sprite path="ui/activity/icon_43" size={[52, 52]} x={-102} y={12} />
		<ValueText name="threshold" fontSize={20} x={-102} y={-28} />
		<GoodsCells name="rewards" size={[144, 68]} x={4} gap={4} />
		<GiltButton name="btn_open" text="开启" size={[68, 48]} x={98} />
		<Seal name="opened" size={[54, 54]} text="已开" stamped x={102} />
	</SevenStarBoxChestItem>
);

/** The slots stand clockwise from the top, on an ellipse with these radii. */
const slots = (across: number, up: number) => (
	<Group name="slots">
		{Array.from({ length: SLOTS }, (_, slot) => {
			// Sine goes to x and cosine to y, which puts slot 0 at the top and runs clockwise.
			// With radii 296 and 192, slot 1 at 36 degrees lands on (174, 155) and slot 5 on (0,
			// -192).
			const angle = (2 * Math.PI * slot) / SLOTS;
			return (
				<ItemCell
					name={`slot${slot}`}
					size={[84, 84]}
					x={Math.round(across * Math.sin(angle))}
					y={Math.round(up * Math.cos(angle))}
				>
					<Seal name="more" text="换" size={[26, 26]} x={34} y={34} z={7} />
				</ItemCell>
			);
		})}
	</Group>
);

/**
 * The button's own area of 240 is smaller than its picture of 320, which reaches up to y 170 and
 * so under slot 0, whose lower edge is at 150. The slots come last to lie over it.
 */
export const boxRing = [
	<Button name="boxBtn" size={[240, 240]}>
		<Sprite path="ui/activity/star_box" size={[320, 320]} y={10} />
		<SceneText text="点击开启" fontSize={24} y={-98} />
	</Button>,
	slots(296, 192),
];

/**
 * Equal radii make a circle here. Neighbouring slots are about 120 apart, just more than the 119
 * diagonal of a cell of 84, so the cells cannot overlap. The button follows the hand so that it
 * covers the hand's middle.
 */
export const wheelRing = [
	<Sprite path="ui/activity/star_wheel" size={[520, 520]} />,
	<Sprite name="effNode" path="ui/activity/star_hand" size={[300, 300]} />,
	<Button
		name="boxBtn"
		size={[124, 124]}
		with={[<Frame frame="medal_cinnabar" />]}
	>
		<WindowTitle text="抽奖" spacing={0} />
	</Button>,
	slots(194, 194),
];

/** Both variants of the seven stars; they differ in their ring. */
export const SevenStars = ({ ring }: { ring: Element[] }) => (
	<SevenStarBoxPanel size={[1060, 660]}>
		<Sprite path="ui/activity/stars_421" size={[754, 660]} x={-153} />
		<WindowTitle
			name="name"
			fontSize={40}
			outline={3}
			anchor={LEFT}
			x={-508}
			y={294}
		/>
		<Countdown
			name="leftTimeLb"
			fontSize={17}
			outline={2.5}
			anchor={LEFT}
			x={-508}
			y={256}
		/>
		<PatinaButton
			name="saveBtn"
			text="#80088#"
			size={[84, 40]}
			x={74}
			y={294}
		/>
		<PatinaButton name="infoBtn" text="说明" size={[84, 40]} x={166} y={294} />
		<PatinaButton
			name="shopBtn"
			text="#80089#"
			size={[84, 40]}
			x={166}
			y={244}
			active={false}
		/>
		<Group name="ring" x={-153} y={4}>
			{ring}
		</Group>
		<RichText
			name="myScore"
			fontSize={20}
			color={colors.onPainting}
			outline={3}
			anchor={LEFT}
			x={-508}
			y={-236}
		/>
		<Chip name="keys" picture={KEY} size={[130, 40]} x={-444} y={-288} />
		<PatinaButton
			name="buyBtn"
			text="#5923#"
			size={[100, 44]}
			x={-320}
			y={-288}
		/>
		<GiltButton
			name="autoOpenBtn"
			text="#3079#"
			size={[170, 56]}
			x={122}
			y={-284}
		/>
		<Panel name="leftbg" size={[296, 660]} x={382}>
			<SectionTitle title="进度宝箱" size={[270, 34]} y={302} />
			<ValueText name="exp" anchor={RIGHT} x={132} y={302} outline={3} />
			<RecyclingList
				name="chestsNode"
				row={chestRow}
				gap={6}
				size={[292, 510]}
				y={20}
			>
				<ScrollBar />
			</RecyclingList>
			<RichText
				name="costHintLb"
				fontSize={20}
				color={colors.body}
				align="center"
				maxWidth={220}
				y={-282}
			/>
		</Panel>
	</SevenStarBoxPanel>
);
