/*
 * Builds the lower left corner of the menu: the switch between world and city, a few shortcuts,
 * the building queue and the newest chat lines. The root has no size and sits in the corner, so
 * all positions count from there.
 */
import { ToastPlace } from "#core/common/ToastPlace";
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { LEFT, RIGHT } from "#look/places";
import { SceneText } from "#look/texts";
import { NewChatLines } from "#modules/menu/NewChatLines";
import { Beckon, MenuMedal } from "./parts";

/**
 * `worldBtn` and `mainCityBtn` share one place, and only the first starts visible. The queue
 * button likewise covers the beginning of `left_layout`, whose buttons start hidden. Its label
 * ends at 4 and the count begins at 8, so the gap stays the same however long the count grows. Two
 * chat lines of 25 fit into the height of 62.
 */
export default (
	<Group
		name="leftBottomBar"
		size={[0, 0]}
		with={[<Align left={0} bottom={0} />]}
	>
		<Group name="bg" />
		<MenuMedal
			name="worldBtn"
			hue="blue"
			sign="map"
			text="天下"
			face={80}
			size={[96, 112]}
			x={62}
			y={60}
		/>
		<MenuMedal
			name="mainCityBtn"
			hue="cinnabar"
			sign="hall"
			text="主城"
			face={80}
			size={[96, 112]}
			x={62}
			y={60}
			active={false}
		/>
		<Layout name="left_layout" anchor={[0, 0]} hug="both" x={116} y={10}>
			<MenuMedal
				name="areaBtn"
				hue="green"
				sign="states"
				text="州郡"
				face={62}
				active={false}
			/>
			<MenuMedal
				name="resBtn"
				hue="ochre"
				sign="mine"
				text="资源"
				face={62}
				active={false}
			/>
		</Layout>
		<MenuMedal name="build_team_btn" sign="hammer" face={62} x={154} y={54}>
			<Group name="f30" y={-30}>
				<SceneText text="营造" anchor={RIGHT} x={4} fontSize={17} />
				<SceneText name="count_label" anchor={LEFT} x={8} fontSize={17} />
			</Group>
			<Beckon x={25} />
		</MenuMedal>
		<Button
			name="show_new_chat_msg"
			size={[322, 62]}
			x={517}
			y={41}
			with={[
				<Frame frame="card_quiet" />,
				<NewChatLines />,
				<ToastPlace room={480} />,
			]}
		>
			<RichText
				name="lines"
				anchor={LEFT}
				x={-150}
				fontSize={17}
				lineHeight={25}
				maxWidth={304}
			/>
		</Button>
	</Group>
);
