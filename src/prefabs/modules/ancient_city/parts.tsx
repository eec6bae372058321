/*
 * Supplies what several ancient city windows have in common: reward cells, the tally with its
 * placeholder, the log line, and the whole frames for a run and for a merchant. The run frame
 * stacks alternatives in the same places, the empty room under the log and the placeholder under
 * the tally, and puts its children last, which is how a window adds its own buttons. The tally
 * holds four cells in a line because 4 * 76 + 3 * 16 + 2 * 10 is exactly 372, so its cell, gap,
 * padding and width have to change together.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { PayButton } from "#core/common/PayButton";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { Fact } from "#look/facts";
import { NumberField } from "#look/fields";
import { GoodsCells } from "#look/goods";
import { ScrollBar, ScrollColumn } from "#look/lists";
import { Landscape, Painting } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, SceneText } from "#look/texts";
import { PopupWindow, SectionTitle, Well } from "#look/windows";
import { MeetMerchant } from "#modules/ancient_city/MeetMerchant";
import { MerchantGood } from "#modules/ancient_city/MerchantGood";
import { Prospect } from "#modules/ancient_city/Prospect";
import { RewardTally } from "#modules/ancient_city/RewardTally";

/**
 * A function rather than a fixed element, since the name's place follows from the side: for 84 it
 * lies at -42 - 14 = -56 and may be 98 wide. The name is 14 wider than the cell, so cells need a
 * gap of more than 14 or neighbouring names touch; the tally's 16 is the tightest in use.
 */
export const rewardCell = (side: number) => (
	<GoodsItem size={[side, side]}>
		<NoteText name="name" fontSize={17} room={side + 14} y={-side / 2 - 14} />
		<Flash name="flash" scale={0.6} />
	</GoodsItem>
);

/** In place of the tally, until there is something in it. */
export const NoGains = ({ children, ...props }: NodeProps) => (
	<Prospect {...props}>
		<NoteText text="每过一层都有收获，尽头更藏珍宝" fontSize={20} y={76} />
		<GoodsCells
			name="treasure"
			cell={rewardCell(84)}
			size={[0, 84]}
			hug="width"
			gap={24}
		/>
		{children}
	</Prospect>
);

/** A tally in lines of four, which scrolls. */
export const Gains = ({ height, ...props }: NodeProps & { height: number }) => (
	<ScrollView name="gains" size={[372, height]} {...props}>
		<Layout
			name="content"
			direction="grid"
			hug="height"
			gap={[16, 34]}
			padding={[10, 8, 10, 32]}
			size={[372, 0]}
			anchor={[0.5, 1]}
			with={[<RewardTally cell={rewardCell(76)} />]}
		/>
		<ScrollBar />
	</ScrollView>
);

/**
 * Breaks at 540 to stay inside the log, which is 568 wide with 12 of padding on both sides and so
 * has 544 for a line. Widening the log doesn't widen its lines unless this changes too.
 */
export const logLine = (
	<RichText fontSize={20} color={colors.body} maxWidth={540} />
);

/** The chamber behind the last layer, before anybody has repaired it. */
export const SecretRoom = (
	props: NodeProps & { size: readonly [number, number] },
) => (
	<Landscape
		path="images/AncientCity/secret_room"
		whole={[576, 400]}
		lift={0}
		{...props}
	/>
);

/** The frame of a sweep or a series: the log at the left, the tally at the right. */
export const RunWindow = ({ children }: NodeProps) => (
	<PopupWindow size={[1040, 640]}>
		<Landscape
			name="scene"
			path="images/MapBg/zc331"
			size={[576, 110]}
			lift={0.72}
			x={-194}
			y={181}
		>
			<Sprite path="images/AncientCity/tripod_city" scale={0.28} x={190} />
			<SceneText text="#50910#" fontSize={18} anchor={LEFT} x={-264} y={28} />
			<SceneText
				name="city"
				font="title"
				fontSize={40}
				anchor={LEFT}
				x={-264}
				y={-14}
			/>
		</Landscape>
		<Well size={[576, 400]} x={-194} y={-84} />
		<SecretRoom name="empty" size={[576, 400]} x={-194} y={-84}>
			<SceneText text="沿途见闻将记在这里" y={-168} />
		</SecretRoom>
		<ScrollColumn
			name="log"
			size={[568, 384]}
			x={-194}
			y={-84}
			align="left"
			gap={8}
			padding={[12, 4, 12, 4]}
		/>
		<SectionTitle
			name="heading"
			title="#50912#"
			size={[372, 34]}
			x={296}
			y={220}
		/>
		<Well size={[376, 360]} x={296} y={18} />
		<NoGains name="no_gains" x={296} y={18} />
		<Gains height={352} x={296} y={18} />
		<Fact name="progress" title="#50909#" width={360} x={296} y={-190} />
		{children}
	</PopupWindow>
);

/**
 * Three columns take 3 * 244 + 2 * 8 = 748 of the list's 752, and four rows take 376 of its 378.
 * The name is a child of the cell, so its x of 44 counts from there: -78 + 44 = -34, in line with
 * the cost below it.
 */
const good = (
	<MerchantGood size={[244, 88]} with={[<RowFrame />]}>
		<GoodsItem name="cell" size={[68, 68]} x={-78}>
			<ListText name="name" room={150} anchor={LEFT} x={44} y={18} />
		</GoodsItem>
		<NoteText name="cost" anchor={LEFT} x={-34} y={-18} />
		<NoteText name="left" anchor={RIGHT} x={112} y={-18} />
	</MerchantGood>
);

/**
 * One flag keeps the title, portrait, spoken line and the view's own setting in agreement. With
 * takesGold left out the window is titled 玉石商人, shows merchant_jade and asks for 橙玉; with it set,
 * it shows merchant_gold and asks for 元宝. The flag is taken out of the props first, so spreading
 * the rest can't undo it. The speech is clipped at 194 by 124, so a longer text would lose its
 * end.
 */
export const Merchant = ({
	takesGold = false,
	...props
}: NodeProps & { takesGold?: boolean }) => (
	<MeetMerchant takesGold={takesGold} {...props}>
		<PopupWindow title={takesGold ? "元宝商人" : "玉石商人"} size={[1060, 620]}>
			<Painting
				path={`images/General/merchant_${takesGold ? "gold" : "jade"}`}
				size={[222, 222]}
				x={-383}
				y={115}
			/>
			<Well size={[222, 144]} x={-383} y={-78}>
				<ListText
					text={`古城难得相逢，小店只收${takesGold ? "元宝" : "橙玉"}，过了此处便再难寻。`}
					size={[194, 124]}
					overflow="clip"
				/>
			</Well>
			<PickList
				name="list"
				row={good}
				columns={3}
				gap={8}
				size={[752, 378]}
				x={118}
				y={37}
			/>
			<PatinaButton
				name="btn_leave"
				text="离开"
				size={[170, 60]}
				x={-383}
				y={-244}
			/>
			<PayButton
				name="btn_all"
				text="全部买下"
				kind="patina"
				x={-150}
				y={-244}
			/>
			<NumberField name="count" size={[220, 46]} x={140} y={-244} />
			<PayButton name="btn_buy" text="购买" x={390} y={-244} />
		</PopupWindow>
	</MeetMerchant>
);
