/*
 * Builds the gift window for a given kind, so that several prefabs can share one layout.
 * GiftWindow hands the kind and the page element to PushGiftView as props and does not place the
 * page itself; the page view starts with an empty content group. The window and the popup for
 * having no gifts are siblings under the view, so each can be shown without the other.
 */
import { MavoPath } from "#config/MavoPath";
import type { PUSH_GIFT_TYPE } from "#core/enum/ActivityEnum";
import { Countdown } from "#core/look/Countdown";
import { Frame } from "#core/look/Frame";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { PageView } from "#engine/PageView";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { EmptyPopup } from "#look/empty";
import { NamedGoodsRow } from "#look/goods";
import { LEFT } from "#look/places";
import { NoteText, PartTitle, SceneText, WindowTitle } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { PushGiftInfoUI } from "#modules/push_gift/PushGiftInfoUI";
import { PushGiftView } from "#modules/push_gift/PushGiftView";

/**
 * Shared by the page, the page view and its content group, so that one page fills the view
 * exactly.
 */
const PAGE = [960, 440] as const;
/**
 * Fits the well of 576 by 150 with a margin of 8 at the sides and 5 above and below.
 */
const LIST = [560, 140] as const;
/** The middles of the picture and of the offer beside it. */
const PICTURE_X = -300;
/**
 * The picture ends at -300 + 170 = -130 and the well starts at 182 - 288 = -106, so 24 lies
 * between them. The outer edges are -470 and 470, 10 inside the page.
 */
const OFFER_X = 182;
/**
 * Effect names are joined straight onto this value, so any separator has to be part of it.
 */
const ART = MavoPath.PUSH_GIFT_ANIM;

/**
 * The second flower is mirrored by the negative x scale and runs at 0.8 of the speed, so the two
 * loops drift out of step. The effect called text has no path yet and lies on the same point as
 * the name title. superBg and superText are siblings, not parent and child, so hiding one leaves
 * the other visible. The list scrolls sideways only.
 */
const panel = (
	<PushGiftInfoUI name="PushGiftInfoUI" size={PAGE}>
		<Sprite
			name="picture"
			path="images/modules/gifts/offer"
			size={[340, 430]}
			x={PICTURE_X}
		/>
		<Group name="flowers" x={PICTURE_X}>
			<EffectNode path={`${ART}flower`} x={-60} y={90} loop />
			<EffectNode
				path={`${ART}flower`}
				x={60}
				y={-20}
				scale={[-1, 1]}
				speed={0.8}
				loop
			/>
		</Group>
		<Frame
			name="superBg"
			frame="toast_warning"
			size={[320, 48]}
			x={PICTURE_X}
			y={-170}
		/>
		<PartTitle name="superText" text="限时超值" x={PICTURE_X} y={-170} />
		<EffectNode name="glow" path={`${ART}glow`} x={OFFER_X} y={160} loop />
		<EffectNode
			name="title"
			path={`${ART}tx_push_gift_title1`}
			x={OFFER_X}
			y={172}
		/>
		<EffectNode name="text" sample={25} x={OFFER_X} y={98} />
		<WindowTitle name="name" fontSize={44} x={OFFER_X} y={98} />
		<Frame
			name="discount"
			frame="medal_cinnabar"
			size={[104, 104]}
			x={418}
			y={140}
		>
			<SceneText text="仅需原价" fontSize={17} y={17} />
			<SceneText name="text" fontSize={30} y={-12} />
		</Frame>
		<Well name="rewards" size={[576, 150]} x={OFFER_X} y={-20}>
			<ScrollView name="list" size={LIST} vertical={false}>
				<NamedGoodsRow name="content" size={LIST} padding={[0, 12, 0, 0]} />
			</ScrollView>
		</Well>
		<Countdown name="time" x={OFFER_X} y={-122} />
		<GiltButton name="btnBuy" size={[240, 60]} x={OFFER_X} y={-180} />
		<PatinaButton
			name="descBtn"
			text="说明"
			size={[100, 44]}
			x={420}
			y={-180}
		/>
	</PushGiftInfoUI>
);

/** The window of one kind of gifts. */
export const GiftWindow = ({ kind }: { kind: PUSH_GIFT_TYPE }) => (
	<PushGiftView name="PushGiftUI" kind={kind} panel={panel}>
		<PopupWindow title="限时特惠" size={[1110, 570]}>
			<PageView name="pages" size={PAGE} y={-16}>
				<Group name="content" size={PAGE} anchor={LEFT} />
			</PageView>
			<RoundButton name="btnLeft" frame="round_back" x={-510} y={-16} />
			<RoundButton name="btnRight" frame="round_next" x={510} y={-16} />
			<NoteText name="page" fontSize={20} y={-254} />
		</PopupWindow>
		<EmptyPopup text="暂无特惠礼包" picture="images/MenuIcon/gift" />
	</PushGiftView>
);
