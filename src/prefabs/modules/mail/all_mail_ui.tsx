import { GoodsItem } from "#core/common/GoodsItem";
import { Frame } from "#core/look/Frame";
import { BoundList } from "#engine/BoundList";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { NoteText, PartTitle, SceneText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, ScreenWindow } from "#look/windows";
import { AllMailView } from "#modules/mail/AllMailView";
import { MailTextItem } from "#modules/mail/MailTextItem";
import mailItem from "./mail_item";

const TABS = ["全部", "系统", "玩家", "战报"];
const TEXT = [810, 214] as const;
const BUTTON = [196, 56] as const;

const reward = (
	<GoodsItem size={[76, 76]}>
		<SceneText name="name" fontSize={17} y={-54} />
	</GoodsItem>
);

export default (
	<AllMailView name="all_mail_ui">
		<ScreenWindow title="信件" tabs={TABS}>
			<Panel size={[420, 602]} x={-445} y={-29}>
				<NoteText name="title" text="来信" x={-196} y={278} anchor={[0, 0.5]} />
			</Panel>
			<NoteText name="count" x={-251} y={249} anchor={[1, 0.5]} />
			<BoundList
				name="list"
				row={mailItem}
				size={[404, 470]}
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
				<Frame frame="medal_cinnabar" size={[76, 76]} x={-366} y={246}>
					<Sprite path="images/MenuIcon/letter" size={[44, 44]} />
				</Frame>
				<PartTitle
					name="title"
					fontSize={30}
					room={700}
					x={-312}
					y={264}
					anchor={[0, 0.5]}
				/>
				<NoteText
					name="sender"
					fontSize={20}
					x={-312}
					y={228}
					anchor={[0, 0.5]}
				/>
				<Frame frame="section_line" size={[810, 2]} y={196} />
				<ScrollView name="text" size={TEXT} y={78}>
					<Group name="content" size={TEXT} anchor={[0.5, 1]}>
						<RichText
							name="content"
							x={-TEXT[0] / 2}
							anchor={[0, 1]}
							fontSize={22}
							lineHeight={34}
							maxWidth={TEXT[0]}
							with={[<MailTextItem />]}
						/>
					</Group>
					<ScrollBar />
				</ScrollView>
				<Group name="reply_box" x={-305} y={-259}>
					<PatinaButton name="btn_reply" text="回信" size={BUTTON} />
				</Group>
				<Group name="reward_box" y={-125}>
					<Frame frame="well" size={[820, 140]} />
					<DataScrollList
						name="rewards"
						row={reward}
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
