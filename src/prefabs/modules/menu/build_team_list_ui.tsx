/*
 * Builds the panel of the building queue at the left edge, with a handle on its right side. The
 * rows come from the prefab handed to the view and go into the empty `list`.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Layout } from "#engine/Layout";
import { PartTitle } from "#look/texts";
import { BuildTeamView } from "#modules/main_city/BuildTeamView";
import row from "./build_team_item_1";

/**
 * Eight rows of 46 with gaps of 3 take 389 of the list's 390. The handle sticks out 44 beyond the
 * panel, which gives the same middle as its x of 162.
 */
export default (
	<BuildTeamView name="build_team_list_ui" _buildTeamIeamPrefab={row}>
		<Group
			name="bg_list"
			size={[300, 446]}
			with={[
				<Frame frame="panel" />,
				<InputBlocker />,
				<Align left={12} bottom={117} />,
			]}
		>
			<PartTitle text="建造队列" y={199} />
			<Layout
				name="list"
				direction="column"
				gap={3}
				size={[272, 390]}
				y={-18}
			/>
			<Button
				name="btn_arrow"
				size={[64, 72]}
				x={162}
				with={[<Align right={-44} middleY={0} />]}
			>
				<Frame frame="handle" scale={[-1, 1]} />
				<EffectNode
					name="effect"
					path="effect/ui/QT_005"
					loop
					angle={-90}
					x={35}
				/>
			</Button>
		</Group>
	</BuildTeamView>
);
