import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { ScrollBar } from "#look/lists";
import { Well } from "#look/windows";
import { BoardView } from "#modules/hot_update/BoardView";

const ROOM = [500, 220] as const;

export default (
	<BoardView name="board_ui" size={[700, 250]}>
		<Sprite path="images/notice" size={[130, 130]} x={-272} />
		<Well size={[532, 244]} x={76} />
		<ScrollView name="text" size={ROOM} x={80}>
			<Group name="content" size={ROOM} anchor={[0.5, 1]}>
				<RichText
					name="detail"
					anchor={[0, 1]}
					x={-ROOM[0] / 2}
					fontSize={22}
					lineHeight={36}
					maxWidth={ROOM[0] - 20}
				/>
			</Group>
			<ScrollBar />
		</ScrollView>
	</BoardView>
);
