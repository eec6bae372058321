/*
 * Lays out the window listing the enemies in a city, each with an attack button. Below the list a
 * foot shows the player's own life and rest time beside a refresh button. The row is a template
 * that the recycling list uses for its entries.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { Countdown } from "#core/look/Countdown";
import { RowFrame } from "#core/look/RowFrame";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { Bar } from "#look/bars";
import { GiltButton, PatinaButton } from "#look/buttons";
import { EmptyList } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { EnemyInfoItem } from "#modules/new_world/country_war/EnemyInfoItem";
import { EnemyInfoView } from "#modules/new_world/country_war/EnemyInfoView";

/**
 * Makes a text start at its x and grow to the right, so texts of different length share a left
 * edge.
 */
const left = { anchor: LEFT } as const;

/**
 * The names start at -316 and have room for 200, which ends them at -116, 10 short of the level
 * and power column. Widen the room only if that column moves.
 */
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

/**
 * The foot's contents start at -400 and end at 400, in line with the 800 wide rows. A node called
 * life exists in each row and again under own, so look it up from its parent.
 */
export default (
	<EnemyInfoView name="enemy_info_ui">
		<PopupWindow title="敌军" size={[900, 540]}>
			<RecyclingList name="list" size={[824, 326]} y={24} gap={6} row={enemy}>
				<ScrollBar />
			</RecyclingList>
			<EmptyList text="城中已无敌军" picture="images/MenuIcon/battle" />
			<Group name="foot" size={[824, 60]} with={[<Align bottom={40} />]}>
				<Group name="own" size={[824, 60]}>
					<NoteText text="#11085#" {...left} x={-400} />
					<Bar name="life" metal="green" text="" size={[170, 24]} x={-230} />
					<Countdown name="rest" anchor={RIGHT} x={400} />
				</Group>
				<GiltButton name="refresh_btn" />
			</Group>
		</PopupWindow>
	</EnemyInfoView>
);
