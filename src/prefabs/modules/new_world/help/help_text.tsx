/*
 * Lays out the full help as one scrolling column, built from an unbroken run of text ids, with a
 * button below that leads to the preview.
 */
import { Align } from "#engine/Align";
import { PatinaButton } from "#look/buttons";
import { ScrollColumn } from "#look/lists";
import { BodyText } from "#look/texts";
import { PopupWindow, SectionTitle } from "#look/windows";
import { HelpTextView } from "#modules/new_world/HelpTextView";

const FIRST = 17034;
const LAST = 17087;
/**
 * These ids become section headings, the others body text. A heading added to the run must be
 * listed here too.
 */
const TITLES = [17034, 17039, 17045, 17051, 17061, 17065, 17072, 17076, 17081];
const ROOM = [940, 460] as const;
/**
 * Both ends are included, hence the + 1: 17087 - 17034 + 1 gives 54 entries.
 */
const ids = Array.from({ length: LAST - FIRST + 1 }, (_, i) => FIRST + i);

export default (
	<HelpTextView name="help_text">
		<PopupWindow title="#17032#" size={[1040, 640]}>
			<ScrollColumn
				name="svg_content"
				size={ROOM}
				with={[<Align top={80} />]}
				align="left"
				gap={10}
			>
				{ids.map((id) =>
					TITLES.includes(id) ? (
						<SectionTitle title={`#${id}#`} size={[ROOM[0] - 30, 44]} />
					) : (
						<BodyText
							text={`#${id}#`}
							overflow="grow"
							size={[ROOM[0] - 30, 0]}
						/>
					),
				)}
			</ScrollColumn>
			<PatinaButton
				name="btn_preview"
				text="#17033#"
				size={[160, 54]}
				with={[<Align bottom={26} middleX={0} />]}
			/>
		</PopupWindow>
	</HelpTextView>
);
