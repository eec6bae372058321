/*
 * Lays out the list of players who have beaten a guard, each with a replay button. A second pop-up
 * for an empty list stands beside the first under the same view, with its own text and a lead to
 * the fight, so the two serve as alternatives.
 */
import { NameLabel } from "#core/common/NameLabel";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { EmptyPopup } from "#look/empty";
import { LEFT } from "#look/places";
import { ListText, NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { StrategyRow, StrategyView } from "#modules/ancient_city/StrategyView";

/**
 * Icon and button both end 16 short of the row's edges, at -326 and 326.
 */
const row = (
	<StrategyRow size={[684, 72]} with={[<RowFrame />]}>
		<Sprite path="images/MenuIcon/battle" size={[44, 44]} x={-304} />
		<NameLabel name="name" room={190} anchor={LEFT} x={-268} />
		<ListText name="level" x={-30} />
		<ListText name="power" anchor={LEFT} x={30} />
		<PatinaButton name="btn_replay" text="回放" size={[100, 40]} x={276} />
	</StrategyRow>
);

/**
 * The step is the row's height plus the gap, 72 + 8 = 80, and has to be changed along with either.
 */
export default (
	<StrategyView name="strategy_view">
		<Popup title="#4653#" width={760}>
			<NoteText text="以下主公曾击败此处守军" fontSize={20} />
			<ShortList name="list" row={row} gap={8} step={80} size={[684, 0]} />
		</Popup>
		<EmptyPopup text="尚无人击败" lead="去挑战" />
	</StrategyView>
);
