/*
 * Places a herald beside a scrolling announcement.
 */
import { ScrollColumn } from "#look/lists";
import { Painting } from "#look/painting";
import { Paragraph } from "#look/rules";
import { Well } from "#look/windows";
import { BoardView } from "#modules/hot_update/BoardView";

/**
 * The paragraph wraps at 480 inside a column of 500, so long lines break before its edge and the
 * text scrolls only vertically.
 */
export default (
	<BoardView name="board_ui" size={[800, 250]}>
		<Painting path="images/Guide/herald" size={[236, 236]} x={-272} />
		<Well size={[530, 236]} x={125} />
		<ScrollColumn name="text" size={[500, 212]} x={128} align="left">
			<Paragraph name="detail" maxWidth={480} />
		</ScrollColumn>
	</BoardView>
);
