/*
 * Shows the record of rewards won as one scrolling text, with a separate popup for an empty
 * record.
 */
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { EmptyPopup } from "#look/empty";
import { ScrollColumn } from "#look/lists";
import { PopupWindow, Well } from "#look/windows";
import { SevenStarSaveView } from "#modules/colorful_activity/SevenStarSaveView";

/**
 * The column is a little smaller than the well behind it and must share its y. Text of 640 with 12
 * of padding at both sides takes 664 of its 676.
 */
export default (
	<SevenStarSaveView name="SevenStarSaveUI">
		<PopupWindow title="获奖记录" size={[760, 480]}>
			<Well size={[684, 360]} y={-26} />
			<ScrollColumn
				name="text"
				size={[676, 348]}
				y={-26}
				align="left"
				padding={12}
			>
				<RichText
					name="lines"
					fontSize={20}
					lineHeight={34}
					color={colors.body}
					maxWidth={640}
				/>
			</ScrollColumn>
		</PopupWindow>
		<EmptyPopup text="新的所得会记在这里" lead="去开匣" />
	</SevenStarSaveView>
);
