/*
 * Lays out the notice window as a scrolling list of headed texts, with an empty popup beside it
 * for when there is nothing to list.
 */
import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import { Layout } from "#engine/Layout";
import { EmptyPopup } from "#look/empty";
import { BodyText } from "#look/texts";
import { Popup, SectionTitle } from "#look/windows";
import { NoticeItem } from "#modules/server/NoticeItem";
import { NoticeView } from "#modules/server/NoticeView";

/**
 * The body grows with its text and the column hugs the height of its children, so a long notice
 * makes its own row taller.
 */
const notice = (
	<NoticeItem
		size={[780, 100]}
		with={[<Layout direction="column" hug="height" gap={8} />]}
	>
		<SectionTitle name="head" size={[760, 36]} />
		<BodyText name="content" size={[744, 30]} overflow="grow" lineHeight={34} />
	</NoticeItem>
);

export default (
	<NoticeView name="notice_ui">
		<Popup title="公告" width={880}>
			<DataScrollList name="notices" row={notice} size={[804, 440]} gap={24}>
				<Frame name="bar" frame="scroll_bar" size={[8, 40]} x={398} />
			</DataScrollList>
		</Popup>
		<EmptyPopup text="暂无公告" />
	</NoticeView>
);
