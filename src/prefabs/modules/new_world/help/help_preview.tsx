/*
 * Lays out an illustrated help in four pages, each a landscape with a place on it and a title with
 * three paragraphs beside it. The pages are generated from one table and lie on top of each other,
 * with buttons and a page count below.
 */
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Column } from "#look/facts";
import { Landscape } from "#look/painting";
import { BodyText, PartTitle, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { HelpPreviewView } from "#modules/new_world/HelpPreviewView";

/** Landscape, the place in it, and the numbers of the title and of three texts. */
const PAGES = [
	["221", "ducheng", [17039, 17040, 17041, 17042]],
	["123", "great_manor", [17051, 17052, 17054, 17059]],
	["334", "guan2", [17065, 17067, 17068, 17070]],
	["232", "erji", [17072, 17073, 17074, 17075]],
] as const;

/**
 * Each page starts inactive, so none shows until one is switched on. The first entry gives land221
 * with the place ducheng, the title #17039# and the paragraphs #17040# to #17042#.
 */
export default (
	<HelpPreviewView name="help_preview">
		<PopupWindow title="#17032#" size={[1040, 560]}>
			<Group name="pages" y={20}>
				{PAGES.map(([scene, place, [title, ...lines]]) => (
					<Group active={false}>
						<Landscape
							path={`images/MapBg/land${scene}`}
							size={[520, 350]}
							x={-222}
						>
							<Sprite path={`images/Place/${place}`} scale={0.7} y={-36} />
						</Landscape>
						<Column name="words" x={276} y={172} gap={18} align="left">
							<PartTitle name="chapter" text={`#${title}#`} fontSize={32} />
							{lines.map((id) => (
								<BodyText text={`#${id}#`} overflow="grow" size={[412, 0]} />
							))}
						</Column>
					</Group>
				))}
			</Group>
			<PatinaButton name="btn_previous" text="#4859#" x={-180} y={-212} />
			<ValueText name="count" y={-212} />
			<GiltButton name="btn_next" x={180} y={-212} />
		</PopupWindow>
	</HelpPreviewView>
);
