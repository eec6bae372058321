/*
 * Lays out the meeting with a guard: portrait, formation and words at the left, strength and ways
 * to improve at the right, and the choices below. The choices are two groups in one place, of
 * which the one for a lost fight starts inactive; swapping them changes the buttons without moving
 * anything else. The window isn't closable, so leaving goes through its buttons.
 */
import { PayButton } from "#core/common/PayButton";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { Fact } from "#look/facts";
import { notched } from "#look/painting";
import { BodyText } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { MeetNpc } from "#modules/ancient_city/MeetNpc";

/** The formation's picture, and the step from place to place in it. */
const SIDE = 240;
/**
 * Nine seals stand on a grid of three by three, filled from the upper left: index 0 is at (-70,
 * 70), 5 at (70, 0) and 8 at (70, -70). The outer seals reach 70 + 25 = 95, inside the picture's
 * half of 120.
 */
const STEP = 70;
/**
 * Four of these with gaps of 8 take 4 * 82 + 3 * 8 = 352, just the width of the well above them.
 */
const SMALL = [82, 44] as const;

/**
 * The seals have no names and start inactive, so their order is what tells the places apart.
 */
export default (
	<MeetNpc name="meet_npc">
		<PopupWindow size={[940, 570]} closable={false}>
			<Sprite name="head" size={[234, 234]} x={-312} y={80} with={[notched]} />
			<Frame frame="picture_frame" size={[SIDE, SIDE]} x={-312} y={80} />
			<Sprite name="formation" size={[SIDE, SIDE]} x={-56} y={80}>
				{Array.from({ length: 9 }, (_, i) => (
					<Seal
						size={[50, 50]}
						x={((i % 3) - 1) * STEP}
						y={(1 - Math.floor(i / 3)) * STEP}
						active={false}
					/>
				))}
			</Sprite>
			<Well size={[486, 76]} x={-189} y={-88} />
			<BodyText
				name="words"
				size={[456, 64]}
				overflow="clip"
				x={-189}
				y={-88}
			/>
			<Well size={[352, 240]} x={256} y={80} />
			<Fact name="attack" width={300} x={256} y={166} />
			<Fact name="defence" width={300} x={256} y={122} />
			<PayButton
				name="btn_inspire"
				kind="patina"
				size={[160, 56]}
				x={256}
				y={8}
			/>
			<Flash name="flash" x={256} y={140} />
			<Layout name="ways" hug="width" gap={8} size={[0, 44]} x={256} y={-88}>
				<PatinaButton name="btn_guide" text="#4653#" size={SMALL} />
				<PatinaButton name="btn_generals" text="武将" size={SMALL} />
				<PatinaButton name="btn_equip" text="装备" size={SMALL} />
				<PatinaButton name="btn_strategy" text="#70028#" size={SMALL} />
			</Layout>
			<Group name="normal" y={-218}>
				<CinnabarButton name="btn_escape" text="#4654#" x={-280} />
				<PayButton name="btn_detour" text="#4710#" kind="patina" />
				<GiltButton name="btn_attack" text="#4652#" x={280} />
			</Group>
			<Group name="lost" y={-218} active={false}>
				<CinnabarButton name="btn_quit" text="#577#" x={-280} />
				<PayButton name="btn_bribe" text="#4651#" kind="patina" />
				<PayButton name="btn_again" text="#4733#" x={280} />
			</Group>
		</PopupWindow>
	</MeetNpc>
);
