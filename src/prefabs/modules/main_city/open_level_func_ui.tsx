/*
 * Builds the list of features that open by level. The single `card` element serves as the row
 * template of the scrolling list.
 */
import { Frame } from "#core/look/Frame";
import { DataScrollList } from "#engine/DataScrollList";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { FeatureCard } from "#modules/main_city/FeatureCard";
import { OpenLevelView } from "#modules/main_city/OpenLevelView";

/**
 * Texts start at -51, right of the medal, which ends at -60, and their room of 160 ends at 109,
 * inside the card's edge at 122.
 */
const card = (
	<FeatureCard size={[244, 72]} with={[<Frame frame="row" />]}>
		<Frame name="medal" size={[54, 54]} x={-87}>
			<Sprite name="sign" size={[32, 32]} />
		</Frame>
		<ValueText
			name="name"
			fontSize={20}
			room={160}
			anchor={LEFT}
			x={-51}
			y={13}
		/>
		<NoteText
			name="level"
			fontSize={17}
			room={160}
			anchor={LEFT}
			x={-51}
			y={-14}
		/>
	</FeatureCard>
);

/**
 * Four cards of 244 and three gaps of 8 fill the width of 1000 exactly; six rows fill the height
 * of 472.
 */
export default (
	<OpenLevelView name="open_level_func_ui">
		<Popup title="#50924#" width={1084}>
			<DataScrollList
				name="list"
				row={card}
				columns={4}
				gap={8}
				size={[1000, 472]}
			>
				<ScrollBar />
			</DataScrollList>
		</Popup>
	</OpenLevelView>
);
