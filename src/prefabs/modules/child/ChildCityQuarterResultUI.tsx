import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { ShortList } from "#core/look/ShortList";
import { GiltButton } from "#look/buttons";
import { BodyText, colors, PartTitle, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup } from "#look/windows";
import {
	ChildCityQuarterResultUI,
	CityIncidentItem,
} from "#modules/child/city/ChildCityQuarterResultUI";

const WIDTH = 764;
const HEIGHT = 92;
const GAP = 6;

const incident = (
	<CityIncidentItem size={[WIDTH, HEIGHT]} with={[<Frame frame="row" />]}>
		<ItemCell name="icon" size={[72, 72]} quality={4} x={50 - WIDTH / 2} />
		<PartTitle name="name" x={104 - WIDTH / 2} y={18} anchor={[0, 0.5]} />
		<BodyText
			name="desc"
			x={104 - WIDTH / 2}
			y={-18}
			anchor={[0, 0.5]}
			room={520}
		/>
		<ValueText
			name="gain"
			x={WIDTH / 2 - 20}
			anchor={[1, 0.5]}
			color={colors.gain}
		/>
	</CityIncidentItem>
);

export default (
	<ChildCityQuarterResultUI name="ChildCityQuarterResultUI">
		<Popup title="季度纪事" width={WIDTH + 76}>
			<ShortList
				name="list"
				size={[WIDTH, HEIGHT]}
				step={HEIGHT + GAP}
				mostRows={4}
				gap={GAP}
				row={incident}
			/>
			<EmptyState name="quiet" size={[WIDTH, 140]} text="四境安宁，一季无事" />
			<GiltButton name="btnGoOn" text="继续治理" />
		</Popup>
	</ChildCityQuarterResultUI>
);
