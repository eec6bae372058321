import { ScrollColumn } from "#look/lists";
import { Painting } from "#look/painting";
import { Paragraph } from "#look/rules";
import { Well } from "#look/windows";
import { BoardView } from "#modules/hot_update/BoardView";

export default (
	<BoardView name="board_ui" size={[700, 250]}>
		<Painting path="images/Guide/herald" size={[216, 216]} x={-242} />
		<Well size={[466, 244]} x={109} />
		<ScrollColumn name="text" size={[436, 220]} x={112} align="left">
			<Paragraph name="detail" maxWidth={416} />
		</ScrollColumn>
	</BoardView>
);
