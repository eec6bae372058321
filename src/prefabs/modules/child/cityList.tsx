/*
 * Lays out the city part of a child's school for two cases that share the same space. The `offer`
 * group holds a list of cities with two buttons below; the `governed` group starts inactive and
 * shows one city with its facts and a single button. The groups overlap, as both put buttons at y
 * -280, so the surrounding panel has to show one at a time.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import { Stars } from "#core/look/Stars";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Facts } from "#look/facts";
import { Landscape } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { SectionTitle } from "#look/windows";
import {
	ChildCityListPanel,
	CityCard,
} from "#modules/child/city/ChildCityListPanel";
import { INNER } from "./parts";

/**
 * The landscape spans x -216 to -36, so the texts beside it start at -24. Three cards of 166 with
 * two gaps of 7 make 498 + 14 = 512, exactly the height of the list; a taller card would cut off
 * the third.
 */
const cityCard = (
	<CityCard size={[INNER, 166]} with={[<RowFrame />]}>
		<Landscape name="view" path="" size={[180, 146]} x={-126} />
		<PartTitle name="name" x={-24} y={44} anchor={LEFT} fontSize={30} />
		<Stars name="stars" x={162} y={44} />
		<NoteText text="每季所需" x={-24} y={4} anchor={LEFT} />
		<GoodsLine name="upkeep" x={-24} y={-36} anchor={LEFT} fontSize={18} />
	</CityCard>
);

/** The cities of a child, on the school's right-hand side. */
export const CityList = (props: NodeProps) => (
	<ChildCityListPanel {...props}>
		<SectionTitle title="治理城池" size={[INNER, 34]} y={298} />
		<Group name="offer">
			<PickList
				name="cities"
				size={[INNER, 512]}
				y={18}
				gap={7}
				row={cityCard}
			/>
			<PatinaButton
				name="btnOther"
				text="另择城池"
				size={[180, 60]}
				x={-112}
				y={-280}
			/>
			<GiltButton
				name="btnChoose"
				text="出任城主"
				size={[180, 60]}
				x={112}
				y={-280}
			/>
		</Group>
		<Group name="governed" active={false}>
			<Landscape name="view" path="" size={[INNER, 300]} y={124} />
			<PartTitle
				name="cityName"
				x={-INNER / 2}
				y={-52}
				anchor={LEFT}
				fontSize={32}
			/>
			<ValueText name="time" x={INNER / 2} y={-52} anchor={RIGHT} />
			<Facts rows={3} columns={2} cell={[222, 42]} y={-150} />
			<GiltButton name="btnGovern" text="前往城中" y={-280} />
		</Group>
	</ChildCityListPanel>
);
