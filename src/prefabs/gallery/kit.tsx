import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { RedPoint } from "#core/look/RedPoint";
import { Group } from "#engine/Group";
import {
	CinnabarButton,
	ClayButton,
	GiltButton,
	PatinaButton,
} from "#look/buttons";
import { BodyText, NoteText } from "#look/texts";
import { Amount, EmptyState, Medal } from "#look/things";
import { Panel, PopupWindow, SectionTitle, Well } from "#look/windows";

const buttons = [GiltButton, PatinaButton, CinnabarButton, ClayButton];
const names = ["出征", "返回", "遣散", "升级"];

/** Every element of the look in its states. */
export default (
	<Group size={[1334, 750]}>
		<Frame frame="window_ground" size={[1334, 750]} />
		<PopupWindow title="整备兵马" size={[428, 200]} x={-438} y={50}>
			<BodyText text="消耗军令 2 枚，立即补满兵力？" y={20} />
			<PatinaButton
				name="cancel"
				text="取消"
				size={[150, 54]}
				x={-95}
				y={-46}
			/>
			<GiltButton name="ok" text="确定" size={[150, 54]} x={95} y={-46} />
		</PopupWindow>
		{buttons.map((Metal, i) => (
			<Group x={-150 + i * 110} y={310}>
				<Metal text={names[i]} size={[100, 60]} />
				<Metal text={names[i]} size={[100, 40]} y={-70} />
			</Group>
		))}
		{[1, 2, 3, 4, 5, 6, 7, 8].map((quality) => (
			<ItemCell
				size={[76, 76]}
				x={280 + ((quality - 1) % 5) * 84}
				y={310 - Math.floor((quality - 1) / 5) * 84}
				quality={quality}
				picture="images/Item/iron_spear"
				count={quality * 15}
				state={quality === 7 ? "selected" : quality === 8 ? "taken" : "normal"}
			/>
		))}
		<Medal picture="images/MenuIcon/helmet" text="武将" x={280} y={60}>
			<RedPoint x={30} y={30} count={3} />
		</Medal>
		<Medal
			picture="images/MenuIcon/strengthen"
			text="强化"
			hue="ochre"
			x={380}
			y={60}
		/>
		<Medal
			picture="images/MenuIcon/festival"
			text="盛典"
			hue="purple"
			size={[58, 58]}
			x={470}
			y={60}
		/>
		<Panel size={[400, 240]} x={0} y={60}>
			<SectionTitle title="兵种克制" size={[360, 34]} y={90} />
			<Well size={[150, 80]} y={20} x={-100}>
				<NoteText text="统率" y={20} />
				<Amount picture="images/common/icon/res_2" text="3,680" y={-14} />
			</Well>
			<EmptyState text="暂无战报" x={90} y={0} />
		</Panel>
	</Group>
);
