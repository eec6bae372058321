import { CountryFlag } from "#core/common/CountryFlag";
import { Countdown } from "#core/look/Countdown";
import { RowFrame } from "#core/look/RowFrame";
import { RecyclingList } from "#engine/RecyclingList";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { PopupWindow } from "#look/windows";
import { EnemyInfoItem } from "#modules/new_world/country_war/EnemyInfoItem";
import { EnemyInfoView } from "#modules/new_world/country_war/EnemyInfoView";

const left = { anchor: LEFT } as const;

const enemy = (
	<EnemyInfoItem size={[800, 88]} with={[<RowFrame />]}>
		<CountryFlag name="country_icon" size={[52, 52]} x={-356} />
		<ValueText name="title_name_txt" {...left} x={-316} y={16} room={200} />
		<NoteText name="legion_name_txt" {...left} x={-316} y={-18} room={200} />
		<ValueText name="level_txt" {...left} x={-106} y={16} />
		<NoteText name="power_txt" {...left} x={-106} y={-18} />
		<Bar name="life" metal="cinnabar" text="" size={[190, 26]} x={158} />
		<PatinaButton name="atk_btn" text="#5546#" size={[112, 52]} x={328} />
	</EnemyInfoItem>
);

export default (
	<EnemyInfoView name="enemy_info_ui">
		<PopupWindow title="敌军" size={[900, 540]}>
			<RecyclingList name="list" size={[824, 326]} y={24} gap={6} row={enemy}>
				<ScrollBar />
			</RecyclingList>
			<EmptyState
				name="empty"
				text="城中已无敌军"
				picture="images/MenuIcon/battle"
				y={24}
			/>
			<NoteText text="#11085#" {...left} x={-400} y={-200} />
			<Bar
				name="life"
				metal="green"
				text=""
				size={[170, 24]}
				x={-230}
				y={-200}
			/>
			<GiltButton name="refresh_btn" y={-200} />
			<Countdown name="rest" anchor={RIGHT} x={400} y={-200} />
		</PopupWindow>
	</EnemyInfoView>
);
