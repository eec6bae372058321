/*
 * Builds the window shown after a battle as one static tree under BattleResultView. Sprites, bars
 * and counts that have a name but no picture, progress or text here are left for code to fill at
 * run time. Small helpers make the repeated parts, and each derives its node names from its
 * argument, so a changed prefix or index changes the names as well. Parts that are alternatives
 * share one place and start inactive, while the share controls form their own subtree under
 * ReportSharing.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { NameLabel } from "#core/common/NameLabel";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Ornaments } from "#look/marks";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, NoteText, PartTitle, ValueText } from "#look/texts";
import { BattleResultView } from "#modules/battle/BattleResultView";
import { ReportSharing } from "#modules/battle/ReportSharing";

/**
 * Shared by the replay button, the sign-out button and the ReportSharing node, whose own buttons
 * have no y, so all of them stand in one row. In the 560 high frame the 56 high buttons reach from
 * -254 to -198, which leaves 26 above the lower edge at -280.
 */
const BUTTON_Y = -226;

/** A whisper needs a receiver, whom this window has no way to name. */
const CHANNELS = [
	[Channel.CHAT_ALL, "#2013#"],
	[Channel.CHAT_COUNTRY, "#2014#"],
	[Channel.CHAT_REDLAND_WORLD, "#11098#"],
	[Channel.CHAT_CROPS, "#2015#"],
	[Channel.CHAT_REDLAND_COUNTRY, "#11099#"],
] as const;

/**
 * The ornaments are children of the title, so they move and hide with it and need no switch of
 * their own.
 */
const Heading = ({
	name,
	text,
	y,
	active,
}: {
	name: string;
	text: string;
	y: number;
	active?: boolean;
}) => (
	<PartTitle name={name} text={text} y={y} active={active}>
		<Ornaments width={130} at={138} />
	</PartTitle>
);

/**
 * Returns three sibling nodes rather than a group, so y is measured in the parent and a row can't
 * be hidden as one. With the name "atk" it makes atk_bar and atk_count. The caption starts at -202
 * and the count ends at 202, with the bar between them from -102 to 94.
 */
const losses = (
	name: string,
	text: string,
	metal: "blue" | "cinnabar",
	y: number,
) => [
	<BodyText text={text} anchor={LEFT} x={-202} y={y} />,
	<Bar name={`${name}_bar`} metal={metal} size={[196, 16]} x={-4} y={y} />,
	<ValueText
		name={`${name}_count`}
		fontSize={24}
		anchor={RIGHT}
		x={202}
		y={y}
	/>,
];

/**
 * Both rewards start inactive at the same x, so whatever shows two of them must also move them
 * apart.
 */
const reward = (at: number) => (
	<Group name={`reward_item_${at}`} y={-120} active={false}>
		<GoodsItem name="icon" size={[76, 76]} x={18} y={8} />
		<NoteText name="item_name" x={18} y={-46} room={132} />
	</Group>
);

/**
 * Four of these with gaps of 12 take 4 * 230 + 3 * 12 = 956, which fits the frame's width of 1040.
 */
const hint = (at: number) => (
	<Button name={`item_${at}`} size={[230, 88]} with={[<Frame frame="row" />]}>
		<Frame frame="medal_green" size={[62, 62]} x={-72} />
		<Sprite name="icon" size={[36, 36]} x={-72} />
		<ValueText name="title" anchor={LEFT} x={-30} y={14} />
		<Bar name="progress" size={[128, 14]} x={34} y={-18} />
	</Button>
);

/**
 * The two headings at y -44 share one spot and only the reward title starts active. The hint row
 * likewise covers the height of the rewards: it lies at -118, they at 14 - 120 = -106, so the two
 * are not meant to be seen together. In the share list 342 less 16 of padding on both sides leaves
 * 310, exactly two buttons of 150 and a gap of 10, so the five channels fill three rows.
 */
export default (
	<BattleResultView name="battle_result_ui">
		<Frame
			name="bg"
			frame="popup"
			size={[1040, 560]}
			y={-20}
			with={[<InputBlocker />]}
		>
			<Sprite name="result_bg" size={[1000, 440]} y={40} />
			<Sprite
				name="atk_bust"
				size={[300, 275]}
				anchor={[0.5, 0]}
				x={-356}
				y={-72}
			/>
			<Sprite
				name="def_bust"
				size={[300, 275]}
				anchor={[0.5, 0]}
				x={356}
				y={-72}
				scale={[-1, 1]}
			/>
			<Sprite name="appraise" size={[220, 220]} x={-66} y={-20} />
			<Sprite name="result_icon" size={[520, 150]} y={276} />
			<Group name="result_info" y={14}>
				<NameLabel
					name="atk_name"
					fontSize={28}
					outline={2}
					room={380}
					y={160}
				/>
				<Heading name="fight_count_txt" text="#18118#" y={108} />
				{losses("atk", "#1288#", "blue", 60)}
				{losses("def", "#1289#", "cinnabar", 16)}
				<Heading name="reward_title_txt" text="#18119#" y={-44} />
				<Heading
					name="promote_power_txt"
					text="#18120#"
					y={-44}
					active={false}
				/>
				{[0, 1].map(reward)}
			</Group>
			<Layout
				name="layout"
				size={[0, 88]}
				hug="width"
				gap={12}
				y={-118}
				active={false}
			>
				{[0, 1, 2, 3].map(hint)}
			</Layout>
			<PatinaButton
				name="replay_btn"
				text="#1275#"
				size={[170, 56]}
				x={150}
				y={BUTTON_Y}
			/>
			<GiltButton name="sign_out_btn" text="#1283#" x={360} y={BUTTON_Y} />
			<ReportSharing name="sharing" y={BUTTON_Y}>
				<PatinaButton
					name="share_btn"
					text="#18117#"
					size={[140, 56]}
					x={-390}
				/>
				<PatinaButton
					name="copy_btn"
					text="复制到剪贴板"
					size={[210, 56]}
					x={-195}
				/>
				<Layout
					name="share_list"
					direction="grid"
					hug="height"
					gap={10}
					padding={[16, 16, 16, 18]}
					size={[342, 0]}
					anchor={[0, 0]}
					x={-466}
					y={40}
					active={false}
					with={[<Frame frame="tooltip" />, <InputBlocker />]}
				>
					{CHANNELS.map(([channel, text]) => (
						<PatinaButton
							name={`chat_${channel}`}
							text={text}
							size={[150, 56]}
						/>
					))}
				</Layout>
			</ReportSharing>
		</Frame>
	</BattleResultView>
);
