/*
 * Builds the common layout for spoken lines, which differ only in row class, name and side.
 * Offsets are worked out for a portrait at the left and multiplied by `side`, so the other layout
 * is its mirror image.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import type { Element } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { NoteText } from "#look/texts";
import { ChatItem } from "#modules/chat/ChatItem";
import type { ChatMsgPlayerItem } from "#modules/chat/ChatMsgPlayerItem";

/**
 * The system row uses this width too, which keeps all three kinds equally wide.
 */
export const ROW_WIDTH = 572;

/**
 * Positions count from the row's centre, so the edges lie at -286 and 286.
 */
const EDGE = ROW_WIDTH / 2;
const PORTRAIT = 58;

/** A row with the portrait at the left, side 1, or at the right, side -1. */
export function speechRow(
	Row: new () => ChatMsgPlayerItem,
	name: string,
	side: 1 | -1,
): Element {
	// Horizontal anchor on the portrait's side: 0 makes name and paper grow rightwards, 1
	// leftwards.
	const start = side > 0 ? 0 : 1;
	// Leaves 16 beside the portrait's column: 58 + 16 - 286 = -212 for side 1, and 212 for side
	// -1.
	const text = side * (PORTRAIT + 16 - EDGE);
	// The anchor at the top keeps portrait and name in place when the row's height changes.
	return (
		<Row name={name} size={[ROW_WIDTH, 80]} anchor={[0.5, 1]}>
			<Button
				name="portrait"
				size={[PORTRAIT, PORTRAIT]}
				x={side * (PORTRAIT / 2 + 2 - EDGE)}
				y={-PORTRAIT / 2 - 4}
			>
				<Sprite name="picture" size={[PORTRAIT - 4, PORTRAIT - 4]} />
				<Frame frame="cell_rim_4" size={[PORTRAIT, PORTRAIT]} />
			</Button>
			<CountryFlag
				name="country"
				size={[24, 24]}
				x={side * (PORTRAIT - 4 - EDGE)}
				y={-PORTRAIT - 2}
			/>
			<RichText
				name="name"
				anchor={[start, 0.5]}
				x={text}
				y={-13}
				fontSize={18}
				color={colors.title}
			/>
			<NoteText
				name="time"
				anchor={[1 - start, 0.5]}
				x={side * (EDGE - 6)}
				y={-13}
				fontSize={16}
			/>
			<Frame
				name="paper"
				frame={side > 0 ? "paper" : "paper_own"}
				anchor={[start, 1]}
				x={text}
				y={-30}
			>
				<RichText
					name="text"
					anchor={[0, 1]}
					fontSize={21}
					lineHeight={30}
					color={colors.onPaper}
					with={[<ChatItem />]}
				/>
			</Frame>
		</Row>
	);
}
