/*
 * Builds the panel about one beauty that the confidants' and the household windows share. It holds
 * variants side by side in the same places: two kinds of portrait, two detail bars and three
 * bottom banners. Nothing here chooses between them, so the code behind has to show the fitting
 * one. The constants below tie the variants' positions together, and the level functions supply
 * the part in which the two detail bars differ.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Clip } from "#engine/Clip";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { Change } from "#look/changes";
import { notched } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText, WindowTitle } from "#look/texts";
import { SectionTitle, Well } from "#look/windows";
import { CourtingBanner } from "#modules/confidant/gifts/CourtingBanner";
import { ConfidantCharacterPanel } from "#modules/confidant/info/ConfidantCharacterPanel";
import {
	ConfidantDetailBar,
	ConfidantWifeDetailBar,
} from "#modules/confidant/info/ConfidantDetailBar";
import { ConfidantInfoPanel } from "#modules/confidant/info/ConfidantInfoPanel";
import { ConfidantLock } from "#modules/confidant/info/ConfidantLock";
import { Dear, Figure, GROUND, INSIDE, STAGE, Treasures } from "./parts";

/**
 * Centre of the figure. The dear level and the effect are placed relative to it, at -160 and 10,
 * so they move along with it.
 */
const FIGURE_X = -140;
/**
 * Shared by `detail` and `wifeDetail`, which therefore cover each other when both are active. The
 * right edge is 330 + 155 = 485, the same as the banner's, and the lower edge at -204 stays 8
 * above the banner.
 */
const BAR = { size: [310, 520], x: 330, y: 56 } as const;
/**
 * Width of the content in a detail bar, which leaves 16 on either side of the bar's 310.
 */
const ROW = 278;
/**
 * Inset of 12 from the content's edge: 278 / 2 - 12 = 127. Captions start at -127 and values end
 * at 127.
 */
const EDGE = ROW / 2 - 12;
const CAPTION = { x: -EDGE, anchor: LEFT, fontSize: 20 } as const;
const VALUE = { x: EDGE, anchor: RIGHT } as const;
/**
 * Three banners use this place: `btnLayout`, `lookOnly` and `tongQueBanner`. They overlap
 * completely, so no more than one should be active. The top edge is at -264 + 52 = -212.
 */
const BANNER = { size: [970, 104], y: -264 } as const;
/**
 * As wide as the column of buttons. Four of them with gaps of 12 need 4 * 48 + 3 * 12 = 228 of its
 * 240 height; a fifth would not fit.
 */
const SMALL = [170, 48] as const;

/**
 * Two lines for a level well, at 18 above and below its middle. It is a function because `details`
 * needs the lines twice, and a call builds new elements for each well.
 */
const confidantLevel = () => [
	<NoteText name="descLb" {...CAPTION} y={18} room={150} />,
	<RichText name="valLb" {...VALUE} y={18} fontSize={22} />,
	<NoteText text="阵型加成" {...CAPTION} y={-18} />,
	<ValueText name="formationLb" {...VALUE} y={-18} />,
];

/**
 * A single line, so it needs no y and sits in the middle of the well. It returns the same kind of
 * list as `confidantLevel`, which lets `details` accept either.
 */
const wifeLevel = () => [
	<NoteText text="战力加成" {...CAPTION} />,
	<ValueText name="rateLb" {...VALUE} fontSize={28} color={colors.gain} />,
];

/**
 * Fills a detail bar from top to bottom and calls `level` once for `now` and once for `next`. The
 * names inside both wells are the same, so a lookup must go through the well. The first title is
 * 60 narrower and moved left by 30, which frees the right end for the dear level. `unbound` lies
 * at the height of the lock's buttons and would overlap them if both were shown.
 */
const details = (level: typeof wifeLevel) => [
	<Frame frame="card" size={BAR.size} />,
	<RoundButton name="btn" frame="round_next" x={-182} y={226} />,
	<SectionTitle title="亲密" size={[ROW - 60, 34]} x={-30} y={226} />,
	<ValueText name="dearLvLb" {...VALUE} y={226} fontSize={26} />,
	<Change name="rank" title="情分" size={[ROW, 46]} y={174} />,
	<SectionTitle title="当前效果" size={[ROW, 34]} y={118} />,
	<Well name="now" size={[ROW, 82]} y={54}>
		{level()}
	</Well>,
	<SectionTitle title="下级效果" size={[ROW, 34]} y={-20} />,
	<Well name="next" size={[ROW, 82]} y={-84}>
		{level()}
	</Well>,
	<ConfidantLock name="lock" y={-208}>
		<Countdown name="lockTime" x={-72} y={46} />
		<PatinaButton name="lockBtn" size={[132, 48]} x={-72} />
		<PatinaButton name="showBtn" text="展示" size={[132, 48]} x={72} />
	</ConfidantLock>,
	<NoteText name="unbound" y={-195} fontSize={20} />,
];

/**
 * Placed last in `person` because it overlaps the column of buttons: it reaches from y -127 to 43,
 * the column from -66 to 174. Earlier in the order, the buttons would cover it.
 */
const character = (
	<ConfidantCharacterPanel
		name="character"
		size={[270, 170]}
		x={-348}
		y={-42}
		with={[<Frame frame="tooltip" />, <Button />]}
	>
		<NoteText text="性情" x={-112} y={52} anchor={LEFT} fontSize={20} />
		<ValueText name="temper" x={-22} y={52} anchor={LEFT} />
		<Group name="treasure" y={-24}>
			<ItemCell name="icon" size={[76, 76]} x={-76} />
			<NoteText text="心爱之物" x={-22} y={16} anchor={LEFT} />
			<ValueText name="name" x={-22} y={-16} anchor={LEFT} />
		</Group>
	</ConfidantCharacterPanel>
);

/** A figure stands behind the buttons' banner, so high that the dear level leaves her hands free. */
const AboveBanner = ({ children }: NodeProps) => (
	<Clip size={[700, 540]} x={FIGURE_X} y={56}>
		{children}
	</Clip>
);

/**
 * Place of the name card for both portraits, one with a text and the other with a picture of the
 * name. The left edge is -400 - 85 = -485, in line with the banner's.
 */
const NAME = { size: [170, 60], x: -400, y: 286 } as const;

/** One beauty on the stage, with her values and buttons. */
export const InfoPanel = (props: NodeProps) => (
	<ConfidantInfoPanel name="info" size={STAGE} {...props}>
		<Group size={INSIDE} with={[notched]}>
			<Sprite name="ground" size={GROUND} />
			<Group name="person">
				<Group name="beautyNode">
					<AboveBanner>
						<Sprite name="beautyImg" size={[432, 576]} y={-6} />
					</AboveBanner>
					<Frame frame="card" {...NAME}>
						<WindowTitle name="nameLb" />
					</Frame>
				</Group>
				<Group name="tongQueBeautyNode">
					<AboveBanner>
						<Figure size={[320, 460]} y={-10} scale={0.9} with={[<Button />]} />
					</AboveBanner>
					<Frame frame="card" {...NAME}>
						<Sprite name="nameIcon" rawSize />
					</Frame>
				</Group>
				<Frame name="happy" frame="card" size={[170, 60]} x={-400} y={218}>
					<Sprite name="stateIcon" size={[46, 46]} x={-52} />
					<NoteText name="happyNote" fontSize={20} x={-22} anchor={LEFT} />
					<ValueText name="itemValLb" x={50} />
				</Frame>
				<Layout
					name="midBtnLayout"
					direction="column"
					size={[170, 240]}
					gap={12}
					x={-400}
					y={54}
				>
					<GiltButton name="btnBeConfidant" text="结为红颜" size={SMALL} />
					<PatinaButton name="btnCharacter" text="喜好" size={SMALL} />
					<PatinaButton name="welcomeSetBtn" text="迎宾设置" size={SMALL} />
					<PatinaButton name="btnExchange" text="兑换" size={SMALL} />
				</Layout>
				<Dear x={FIGURE_X - 20} y={-190} />
				<ConfidantDetailBar name="detail" {...BAR}>
					{details(confidantLevel)}
				</ConfidantDetailBar>
				<ConfidantWifeDetailBar name="wifeDetail" {...BAR}>
					{details(wifeLevel)}
				</ConfidantWifeDetailBar>
				<Frame name="btnLayout" frame="card" {...BANNER}>
					<PatinaButton name="btnBye" text="告辞" size={[140, 56]} x={-240} />
					<RichText
						name="talkNumLb"
						x={-42}
						fontSize={20}
						color={colors.quiet}
					/>
					<PatinaButton
						name="btnSendFamous"
						text="#3540#"
						size={[170, 56]}
						x={170}
					/>
					<GiltButton name="btnTalk" text="交谈" x={368} />
				</Frame>
				<Frame name="lookOnly" frame="card" {...BANNER}>
					<NoteText
						text="红颜可随时交谈，其余佳人须在寻访中相遇。"
						fontSize={22}
						color={colors.body}
					/>
				</Frame>
				<CourtingBanner
					name="tongQueBanner"
					{...BANNER}
					with={[<Frame frame="card" />]}
				>
					<PatinaButton
						name="tongQueBackBtn"
						text="#6262#"
						size={[140, 56]}
						x={-398}
					/>
					<Treasures
						name="giftScroll"
						size={[552, 96]}
						x={-30}
						horizontal
						vertical={false}
					/>
					<GiltButton name="btnSend" text="赠送" x={368} />
				</CourtingBanner>
				<EffectNode
					name="effectAni"
					x={FIGURE_X + 150}
					y={110}
					playOnLoad={false}
				/>
				{character}
			</Group>
		</Group>
	</ConfidantInfoPanel>
);
