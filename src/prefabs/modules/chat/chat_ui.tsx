/*
 * Lays out the chat window: channel tabs down the left, the list of lines beside them, and a
 * writing row at the bottom. The `channels` table feeds both the tabs and the filter boxes, and
 * its ids also form their node names and the tabs' icon paths. The writing row has two versions in
 * one place, a plain field and a hidden pair for whispers. Emoji and filter boxes lie in hidden
 * layers that cover the window when opened.
 */
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { Children } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { CheckBox, EditField } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { fill } from "#look/places";
import { ListText, PartTitle, PopupTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel } from "#look/windows";
import { ChatRows } from "#modules/chat/ChatRows";
import { ChatView } from "#modules/chat/ChatView";
import { EmojiView } from "#modules/chat/EmojiView";
import { FilterLayer } from "#modules/chat/FilterLayer";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { channels } from "./channels";
import msgOther from "./msg_other";
import msgSelf from "./msg_self";
import msgSystem from "./msg_system";

/**
 * Of this width the list gets 738 - 118 - 20 = 600, which leaves 28 beside rows of 572.
 */
const WIDTH = 738;
/**
 * The tabs start 16 from the left edge and so end at 112, 6 short of where the lines begin.
 */
const TAB = [96, 50] as const;
/** Where the lines begin. */
const LEFT = 118;
/**
 * Margin shared by the list, the send button and both popup boxes, so their right edges line up.
 */
const RIGHT = 20;
/**
 * The field runs from 118 to 544. The send button starts at 610 and the emoji button ends at 600,
 * so a wider field would soon run under the emoji button.
 */
const INPUT = [426, 48] as const;
/**
 * Width of the receiver's field, taken out of the whisper row. With a gap of 6 the message keeps
 * 426 - 132 - 6 = 288, and the offsets -147 and 69 make both fields fill exactly the width of the
 * plain one.
 */
const RECEIVER = 132;

/** Lines that can be left out: channels of the first tab, then kinds of lines. */
const FILTERS = [
	...channels.filter(([channel]) => channel !== Channel.CHAT_TEAM),
	[21, "系统"],
	[22, "邀请"],
	[23, "战报"],
	[24, "展示"],
] as const;

/**
 * Face ids 10 to 29. Five columns of 64 with gaps of 12 take 368, and four rows with gaps of 6
 * take 274, exactly the size of the grid, so more faces need a larger box.
 */
const FACES = Array.from({ length: 20 }, (_, i) => 10 + i);

/**
 * Turns a picture's name or number into its path; tabs pass 100 plus the channel id, so channel 3
 * would use picture 103.
 */
const icon = (name: string | number) => `images/common/icon/${name}`;

/**
 * Moved right by 16 to leave room for the tab's icon, which covers x -40 to -12.
 */
const TabText = ({ text, color }: { text: string; color: string }) => (
	<ListText text={text} color={color} x={16} />
);

/**
 * Holds both looks of a tab as the groups `off` and `on`, with the icon outside them so that it is
 * common to both. Only the tab for all channels starts on, which agrees with the icon that
 * `cur_chat_channel` starts with.
 */
const ChannelTab = ({ id, text }: { id: number; text: string }) => (
	<Toggle name={`toggle_${id}`} size={TAB} isOn={id === Channel.CHAT_ALL}>
		<Group name="off">
			<Frame frame="row" size={TAB} />
			<TabText text={text} color={colors.quiet} />
		</Group>
		<Group name="on">
			<Frame frame="row_selected" size={TAB} />
			<TabText text={text} color={colors.title} />
		</Group>
		<Sprite name="icon" path={icon(100 + id)} size={[28, 28]} x={-26} />
	</Toggle>
);

/** Lies over the window until something in its box is chosen or what is beside it tapped. */
const Layer = ({ name, children }: { name: string; children: Children }) => (
	<Button name={name} active={false} with={[fill]}>
		{children}
	</Button>
);

/**
 * The ground reaches 200 past the window's left edge and 60 past its top and bottom. `silence` is
 * moved by (118 - 20) / 2 = 49 to stand in the middle of the list, not of the window. Both writing
 * groups contain an `input_content`, so it has to be looked up within its group. The filter box
 * has height 0 and takes its height from its content: twelve boxes in three columns, whose width 3
 * * 116 + 2 * 6 = 360 fits inside the padding of 18.
 */
export default (
	<ChatView name="chat_ui" size={[WIDTH, 750]}>
		<Frame
			name="ground"
			frame="popup"
			with={[
				<Align left={-200} right={0} top={-60} bottom={-60} />,
				<InputBlocker />,
			]}
		/>
		<PopupTitle text="聊天" with={[<Align left={30} top={12} />]} />
		<PatinaButton
			name="btn_filter"
			text="筛选"
			size={[92, 40]}
			with={[<Align right={84} top={16} />]}
		/>
		<RoundButton
			name="btn_exit"
			frame="round_close"
			with={[<Align right={20} top={12} />]}
		/>
		<ToggleGroup
			name="channels"
			size={[TAB[0], 510]}
			with={[
				<Align left={16} top={76} />,
				<Layout direction="column" gap={8} />,
			]}
		>
			{/* The first one writes to the world, but shows what all channels say. */}
			{channels.map(([id, text]) => (
				<ChannelTab id={id} text={id === Channel.CHAT_ALL ? "综合" : text} />
			))}
		</ToggleGroup>
		<ChatRows
			name="list"
			_rows={[msgSystem, msgSelf, msgOther]}
			with={[<Align left={LEFT} right={RIGHT} top={76} bottom={88} />]}
		>
			<ScrollBar />
		</ChatRows>
		<EmptyState name="silence" x={(LEFT - RIGHT) / 2} y={30} active={false} />
		<Group
			name="cur_chat_channel"
			size={[48, 48]}
			with={[<Align left={40} bottom={22} />]}
		>
			<Sprite
				name="Background"
				path={icon(100 + Channel.CHAT_ALL)}
				size={[42, 42]}
			/>
		</Group>
		<Group
			name="input_bg"
			size={INPUT}
			with={[<Align left={LEFT} bottom={22} />]}
		>
			<EditField
				name="input_content"
				size={INPUT}
				maxLength={80}
				placeholder="说点什么"
			/>
		</Group>
		<Group
			name="input_bg_private"
			size={INPUT}
			active={false}
			with={[<Align left={LEFT} bottom={22} />]}
		>
			<EditField
				name="private_receive"
				size={[RECEIVER, INPUT[1]]}
				x={(RECEIVER - INPUT[0]) / 2}
				maxLength={P.MAX_ACCOUNT_NAME_LEN}
				trims
				placeholder="对谁说"
			/>
			<EditField
				name="input_content"
				size={[INPUT[0] - RECEIVER - 6, INPUT[1]]}
				x={(RECEIVER + 6) / 2}
				maxLength={80}
				placeholder="悄悄话"
			/>
		</Group>
		<RoundButton name="btn_emoji" with={[<Align right={138} bottom={23} />]}>
			<Sprite path={icon("face_10")} size={[32, 32]} />
		</RoundButton>
		<GiltButton
			name="btn_send"
			text="发送"
			size={[108, 48]}
			with={[<Align right={RIGHT} bottom={22} />]}
		/>
		<Layer name="emojiNode">
			<Panel
				name="box"
				size={[396, 300]}
				with={[
					<Align right={RIGHT} bottom={84} />,
					<InputBlocker />,
					<EmojiView />,
				]}
			>
				<Layout
					name="faces"
					direction="grid"
					columns={5}
					gap={[12, 6]}
					size={[368, 274]}
				>
					{FACES.map((id) => (
						<Button name={`face_${id}`} size={[64, 64]}>
							<Sprite path={icon(`face_${id}`)} size={[46, 46]} />
						</Button>
					))}
				</Layout>
			</Panel>
		</Layer>
		<Layer name="filterNode">
			<Panel
				name="box"
				size={[396, 0]}
				with={[
					<Align right={RIGHT} top={64} />,
					<Layout direction="column" hug="height" padding={18} gap={12} />,
					<InputBlocker />,
					<FilterLayer />,
				]}
			>
				<PartTitle text="显示哪些消息" />
				<Layout
					name="got_nodes"
					direction="grid"
					columns={3}
					hug="height"
					gap={[6, 8]}
					size={[360, 0]}
				>
					{FILTERS.map(([id, text]) => (
						<CheckBox name={`tog_${id}`} text={text} size={[116, 40]} isOn />
					))}
				</Layout>
			</Panel>
		</Layer>
	</ChatView>
);
