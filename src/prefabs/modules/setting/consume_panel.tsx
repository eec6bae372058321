/*
 * Builds the panel that turns spending prompts on or off, with one switch in the header and one in
 * each list row. By the header's note, the prompts come back on re-entering the server.
 */
import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { Switch } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { BodyText, ListText, NoteText } from "#look/texts";
import { EmptyState } from "#look/things";
import { SettingConsumeItem } from "#modules/setting/SettingConsumeItem";
import { SettingConsumeView } from "#modules/setting/SettingConsumeView";

const ROW = [692, 60] as const;

/**
 * Its switch has the same name as the header's, so a lookup by name has to start from the right
 * parent.
 */
const question = (
	<SettingConsumeItem size={ROW} with={[<Frame frame="row" />]}>
		<ListText name="name" x={-320} anchor={LEFT} />
		<Switch name="toggle" size={[110, 56]} x={290} />
	</SettingConsumeItem>
);

/**
 * Five rows need 5 * 60 + 4 * 6 = 324 of the list's 330; a sixth makes it scroll.
 */
export default (
	<SettingConsumeView name="consume_panel" size={[740, 440]}>
		<Group name="header" y={180}>
			<BodyText text="花费之前先询问" x={-320} y={8} anchor={LEFT} />
			<NoteText
				text="重新进入服务器后，全部恢复询问"
				fontSize={17}
				x={-320}
				y={-18}
				anchor={LEFT}
			/>
			<Switch name="toggle" size={[110, 56]} x={290} />
		</Group>
		<DataScrollList
			name="list"
			row={question}
			size={[716, 330]}
			y={-40}
			gap={6}
		>
			<ScrollBar />
		</DataScrollList>
		<EmptyState name="early" text="等级提升后，可在此关闭消费提示" />
	</SettingConsumeView>
);
