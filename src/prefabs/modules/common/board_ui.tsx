import { Sprite } from "#engine/Sprite";
import { ScrollColumn } from "#look/lists";
import { Paragraph } from "#look/rules";
import { Well } from "#look/windows";
import { BoardView } from "#modules/hot_update/BoardView";

export default (
	<BoardView name="board_ui" size={[700, 250]}>
		<Sprite path="images/notice" size={[130, 130]} x={-272} />
		<Well size={[532, 244]} x={76} />
		<ScrollColumn name="text" size={[500, 220]} x={80} align="left">
			<Paragraph name="detail" maxWidth={480} />
		</ScrollColumn>
	</BoardView>
);
