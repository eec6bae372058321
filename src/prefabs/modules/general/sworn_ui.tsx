/*
 * Lays out a popup on sworn bonds: a list of bonds at the right, and at the left a stand with a
 * bond's name and a grid for its brothers. A separate inactive node holds the layout of one
 * brother, a head with a name.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { ShortList } from "#core/look/ShortList";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Stand } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { PartTitle, SceneText } from "#look/texts";
import { Popup } from "#look/windows";
import { GeneralSwornLogic } from "#modules/general/legacy/GeneralSwornLogic";
import { swornRow } from "./com/swornRow";

/** Three bonds below each other. */
const HEIGHT = 3 * 166;

/**
 * The grid is measured for brother nodes of 140 by 160: two across take 2 * 140 + 10 = 290 of 300,
 * two down 2 * 160 + 8 = 328 of 330. The list step of 166 times three rows equals HEIGHT, so both
 * must change together.
 */
export default (
	<GeneralSwornLogic name="sworn_ui">
		<Popup title="#6275#" width={746}>
			<Group name="group" size={[670, HEIGHT]}>
				<Stand cloth="final" size={[334, HEIGHT - 6]} x={-168} y={3}>
					<PartTitle name="name" fontSize={30} outline={3} y={210} />
					<Layout
						name="brothers"
						size={[300, 330]}
						y={-22}
						direction="grid"
						columns={2}
						gap={[10, 8]}
						align="center"
						centersLast
					/>
				</Stand>
				<ShortList
					name="list"
					size={[344, 0]}
					x={172}
					step={166}
					mostRows={3}
					gap={6}
					row={swornRow}
				>
					<ScrollBar />
				</ShortList>
			</Group>
		</Popup>
		<Group name="brother" size={[140, 160]} active={false}>
			<GeneralHead name="head" size={[120, 120]} y={14}>
				<SceneText name="name" fontSize={22} y={-76} />
			</GeneralHead>
		</Group>
	</GeneralSwornLogic>
);
