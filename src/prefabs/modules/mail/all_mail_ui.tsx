/*
 * Builds the mail screen: a list of letters on the left, the opened letter on the right. The list
 * repeats the row from mail_item, while the detail group holds the title, sender, text, reply
 * button and rewards of one letter. Its children are placed relative to the group, so moving or
 * hiding the group takes them along. The buttons to write, delete all and claim all belong to the
 * window and stay when the detail is hidden.
 */
import { MONEY } from "#core/enum/goodsKinds";
import { Frame } from "#core/look/Frame";
import { BoundList } from "#engine/BoundList";
import { Cover } from "#engine/Cover";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { PictureOnDemand } from "#engine/PictureOnDemand";
import { Sprite } from "#engine/Sprite";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { NamedGoods } from "#look/goods";
import { ScrollBar, ScrollColumn } from "#look/lists";
import { notched } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { Paragraph } from "#look/rules";
import { WIDEST } from "#look/scenery";
import { NoteText, PartTitle } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, ScreenWindow } from "#look/windows";
import { AllMailView } from "#modules/mail/AllMailView";
import { MailTextItem } from "#modules/mail/MailTextItem";
import mailItem from "./mail_item";

/**
 * The window gets these captions in this order, so code that goes by tab index depends on it.
 */
const TABS = ["全部", "系统", "玩家", "战报"];
/**
 * Shared by the four buttons along the bottom. The left pair, centred at -545 and -345, leaves 4
 * between them and 12 to each side of the 420 panel.
 */
const BUTTON = [196, 56] as const;

/**
 * The reply button lines up with the bottom row because -29 for the detail group and -259 for its
 * box make -288. In reward_box the claim button and the claimed note share x 320 and both start
 * active, so one must be hidden when the other applies. The reward list ends at 220 (-90 + 310)
 * and the claim button begins at 250. The text column ends at -29, above the rewards' well, which
 * begins at -55.
 */
export default (
	<AllMailView name="all_mail_ui">
		<ScreenWindow title="信件" goods={MONEY} tabs={TABS}>
			<Panel size={[420, 602]} x={-445} y={-29}>
				<NoteText name="title" text="来信" x={-196} y={278} anchor={LEFT} />
			</Panel>
			<NoteText name="count" x={-251} y={249} anchor={RIGHT} />
			<BoundList
				name="list"
				row={mailItem}
				size={[420, 470]}
				x={-445}
				y={-3}
				gap={6}
			>
				<ScrollBar />
			</BoundList>
			<EmptyState name="tips" text="暂无信件" x={-445} y={0} active={false} />
			<PatinaButton
				name="btn_new"
				text="写信"
				size={BUTTON}
				x={-545}
				y={-288}
			/>
			<CinnabarButton
				name="btn_delall"
				text="全部删除"
				size={BUTTON}
				x={-345}
				y={-288}
			/>
			<Group name="detail" x={215} y={-29}>
				<Frame frame="panel" size={[880, 602]} />
				<Group size={[872, 594]} with={[notched]}>
					<PictureOnDemand
						path="ui/login/scene"
						size={WIDEST}
						opacity={36}
						with={[<Cover lean={-1} />]}
					/>
				</Group>
				<Frame
					name="medal"
					frame="medal_cinnabar"
					size={[76, 76]}
					x={-366}
					y={246}
				>
					<Sprite path="images/MenuIcon/letter" size={[44, 44]} />
				</Frame>
				<PartTitle
					name="title"
					fontSize={30}
					room={700}
					x={-312}
					y={264}
					anchor={LEFT}
				/>
				<NoteText name="sender" fontSize={20} x={-312} y={228} anchor={LEFT} />
				<Frame name="line" frame="section_line" size={[810, 2]} y={196} />
				<ScrollColumn name="text" size={[810, 214]} y={78} align="left">
					<Paragraph name="content" maxWidth={810} with={[<MailTextItem />]} />
				</ScrollColumn>
				<Group name="reply_box" x={-305} y={-259}>
					<PatinaButton name="btn_reply" text="回信" size={BUTTON} />
				</Group>
				<Group name="reward_box" y={-125}>
					<Frame frame="well" size={[820, 140]} />
					<DataScrollList
						name="rewards"
						row={<NamedGoods side={76} room={96} />}
						horizontal
						vertical={false}
						size={[620, 130]}
						x={-90}
						gap={24}
						padding={[14, 14, 14, 38]}
					/>
					<GiltButton
						name="btn_get_reward"
						text="领取"
						size={[140, 56]}
						x={320}
					/>
					<NoteText name="geted" text="已领取" fontSize={22} x={320} />
				</Group>
			</Group>
			<PatinaButton
				name="btn_one_key_get"
				text="一键领取"
				size={BUTTON}
				x={547}
				y={-288}
			/>
		</ScreenWindow>
	</AllMailView>
);
