/*
 * Lays out the customer service form: a kind, a title, a text, two contact lines and the send
 * button.
 */
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton } from "#look/buttons";
import { EditField, RadioButton } from "#look/fields";
import { LEFT } from "#look/places";
import { NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { CustomerServiceView } from "#modules/setting/CustomerServiceView";

const LABEL_X = -330;
/**
 * Centre of the 580-wide fields, which therefore run from -250 to 330 and leave 80 for a label.
 */
const FIELD_X = 40;
/**
 * Order matters: the entries become kind1, kind2 and kind3, and the first starts selected. Three
 * buttons of 180 with gaps of 10 take 560 of 580, so a fourth would not fit.
 */
const KINDS = ["游戏问题", "充值问题", "建议"];

/**
 * The text field stands at y 14, not 80, because it is 180 high: its top is then at 104, level
 * with its label.
 */
export default (
	<CustomerServiceView name="customer_service_ui">
		<PopupWindow title="联系客服" size={[760, 600]}>
			<NoteText text="类别" x={LABEL_X} y={196} anchor={LEFT} />
			<ToggleGroup
				name="kinds"
				size={[580, 48]}
				x={FIELD_X}
				y={196}
				with={[<Layout gap={10} />]}
			>
				{KINDS.map((text, i) => (
					<RadioButton
						name={`kind${i + 1}`}
						text={text}
						size={[180, 48]}
						isOn={i === 0}
					/>
				))}
			</ToggleGroup>
			<NoteText text="标题" x={LABEL_X} y={138} anchor={LEFT} />
			<EditField
				name="title_txt"
				size={[580, 48]}
				x={FIELD_X}
				y={138}
				maxLength={30}
				placeholder="一句话说明"
			/>
			<NoteText text="内容" x={LABEL_X} y={80} anchor={LEFT} />
			<EditField
				name="content_txt"
				size={[580, 180]}
				x={FIELD_X}
				y={14}
				maxLength={500}
				multiline
				placeholder="请写明时间与经过"
			/>
			{["contact1", "contact2"].map((name, i) => (
				<Group name={name} y={-108 - i * 28}>
					<NoteText name="text" />
				</Group>
			))}
			<GiltButton name="btn_send" text="提交" y={-222} />
		</PopupWindow>
	</CustomerServiceView>
);
