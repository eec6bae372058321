/*
 * Lays out the window of a land that several players can hold: scene and yield at the top, a row
 * of seats in the middle, and the orders at the bottom. The upper parts are aligned to the
 * window's top edge and the lower ones to its bottom edge, so a change of height alters only the
 * space between them. That height, LAND_HEIGHT, is shared with the view class.
 */
import { NameLabel } from "#core/common/NameLabel";
import { ConfirmSide } from "#core/look/ConfirmSide";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Fact } from "#look/facts";
import { LEFT } from "#look/places";
import { BodyText, ListText, NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import {
	LAND_HEIGHT,
	NewWorldLandInfoView,
} from "#modules/new_world/resource/NewWorldLandInfoView";
import { NewWorldLandOwnerItem } from "#modules/new_world/resource/NewWorldLandOwnerItem";
import { LAND_SEATS } from "#rules/seasonRules";
import { LandOrder, LandScene, LandYield } from "./landParts";

/**
 * Seats stand 8 apart in the row, so five of them would take 5 * 168 + 4 * 8 = 872 of the window's
 * 960.
 */
const SEAT = [168, 176] as const;

/**
 * Positions count from 1 while the index counts from 0, and the first seat has the chosen frame. A
 * seat has three states laid over one another; it starts locked, with free and taken inactive, so
 * showing another state also means hiding the lock.
 */
const seats = Array.from({ length: LAND_SEATS }, (_, i) => (
	<NewWorldLandOwnerItem
		pos={i + 1}
		size={SEAT}
		with={[<RowFrame isChosen={i === 0} />]}
	>
		<Sprite
			name="locked"
			path="images/MenuIcon/locked"
			size={[48, 48]}
			opacity={90}
		/>
		<Button name="free" size={SEAT} active={false}>
			<Frame frame="round_plus" y={14} />
			<ListText text="加入驻守" y={-34} />
		</Button>
		<Group name="taken" active={false}>
			<Sprite name="flag" size={[50, 75]} x={8} y={42} />
			<NameLabel name="name" y={-12} room={152} />
			<NoteText name="server" y={-40} room={152} />
			<NoteText name="power" y={-64} room={152} />
		</Group>
	</NewWorldLandOwnerItem>
));

/**
 * Both orders and the tips start inactive. ConfirmSide refers to the other order by its name,
 * plunder, so the two must be renamed together.
 */
export default (
	<NewWorldLandInfoView name="new_world_land_info_view">
		<PopupWindow size={[960, LAND_HEIGHT]}>
			<LandScene size={[420, 190]} x={-226} with={[<Align top={82} />]} />
			<LandYield width={420} x={226} with={[<Align top={105} />]} />
			<Countdown
				name="time"
				anchor={LEFT}
				x={26}
				with={[<Align top={210} />]}
			/>
			<Fact
				name="plundered"
				title="#19006#"
				width={400}
				x={226}
				with={[<Align top={243} />]}
			/>
			<Layout
				name="owner_layout"
				hug="both"
				gap={8}
				with={[<Align top={289} />]}
			>
				{seats}
			</Layout>
			<LandOrder
				name="plunder"
				text="#19011#"
				kind="patina"
				x={-140}
				active={false}
				with={[<Align bottom={67} />]}
			/>
			<LandOrder
				name="occupy"
				text="#19010#"
				kind="gilt"
				x={140}
				active={false}
				with={[<Align bottom={67} />, <ConfirmSide beside="plunder" />]}
			/>
			<BodyText name="tips" active={false} with={[<Align bottom={38} />]} />
		</PopupWindow>
	</NewWorldLandInfoView>
);
