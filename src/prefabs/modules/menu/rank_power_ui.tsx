/*
 * Lays out a popup that shows the combined power of the generals in the field, then one row for
 * each of them. The row is a template handed to `ShortList`, and `none` holds the words for an
 * empty line-up.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { Frame } from "#core/look/Frame";
import { ShortList } from "#core/look/ShortList";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { Bar } from "#look/bars";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup } from "#look/windows";
import { PowerRow } from "#modules/menu/PowerRow";
import { RankPowerView } from "#modules/menu/RankPowerView";

const ROW = [560, 78] as const;

/**
 * The name and the bar share a left edge: the bar is 330 wide around -19, so it starts at -184,
 * where the name is anchored.
 */
const share = (
	<PowerRow size={ROW} with={[<Frame frame="row" size={ROW} />]}>
		<GeneralHead name="cell" size={[66, 66]} x={-236} />
		<ListText name="name" anchor={LEFT} x={-184} y={16} fontSize={22} />
		<Bar name="share" size={[330, 14]} x={-19} y={-18} />
		<ValueText name="power" anchor={RIGHT} x={258} />
	</PowerRow>
);

/**
 * `step` has to stay the row's height plus `gap`: 78 + 6 = 84.
 */
export default (
	<RankPowerView name="rank_power_ui">
		<Popup title="战力" gap={10}>
			<Layout name="sum" hug="both" gap={12}>
				<Sprite path="images/MenuIcon/battle" size={[32, 32]} />
				<NoteText text="出阵武将合计" />
				<ValueText name="total" fontSize={32} color={["#fff6cf", "#f2b544"]} />
			</Layout>
			<ShortList name="list" row={share} size={[584, 0]} gap={6} step={84}>
				<ScrollBar />
			</ShortList>
			<EmptyState name="none" text="阵中还没有武将" size={[560, 140]} />
		</Popup>
	</RankPowerView>
);
